/*
 * Runs one layer of an Animator: it keeps the present state and its time, fires calls, follows
 * ways and blends values. The Animator calls Begin once after binding, then Advance on all layers,
 * and only then Mix, whose results it writes itself. Layers share their AnimatedValues: Users
 * counts the layers that hold one, and Rest keeps what it was before the first took it. Each
 * change of state goes through Enter, which hands the shares over in Take.
 */
namespace Velundra.Engine;

/// <summary>One layer at work: the state it is in, how far, and what it moves.</summary>
internal sealed class AnimatorLayer
{
    private readonly Animator animator;
    private readonly AnimationLayer plan;
    private readonly BoundState[] states;
    /// <summary>
    /// One for each value held, including those of earlier states still fading back to rest.
    /// </summary>
    private readonly List<Share> shares = [];
    private BoundState current;
    /// <summary>
    /// Seconds into the state, not wrapped when it loops, so that Progress and Call can count
    /// rounds.
    /// </summary>
    private double time;
    /// <summary>
    /// Calls up to and including this time have had their turn.
    /// </summary>
    private double calledUntil;
    private float fade;
    private float faded;

    public AnimatorLayer(Animator animator, AnimationLayer plan, Dictionary<(SceneObject, string), AnimatedValue> values)
    {
        (this.animator, this.plan) = (animator, plan);
        // A layer without states gets a nameless one, so current is never null.
        states = [.. plan.States.DefaultIfEmpty(new AnimationState("")).Select(state =>
            new BoundState(state, animator.Object, values, problem => Log.Error(problem.ToString())))];
        current = states[0];
    }

    public string Name => plan.Name;

    /// <summary>
    /// False at once for a fade of 0, which also keeps Mix from dividing by zero.
    /// </summary>
    public bool IsFading => faded < fade;

    /// <summary>
    /// A state of 2 seconds at speed 2 has Length 1; 3 seconds into its timeline, Progress is 1.5.
    /// </summary>
    public AnimatorState State => new(
        current.Plan.Name,
        current.Plan.Length / Math.Max(0.001f, Math.Abs(current.Plan.Speed)),
        (float)(time / current.Plan.Length),
        current.Plan.Loops);

    public bool Has(string state) => plan.Has(state);

    public void Begin() => Enter(current, 0, 0);

    /// <summary>
    /// The name must be one of this layer's states, as the search result is used unchecked.
    /// Animator.Find asks Has first.
    /// </summary>
    public void Play(string state, float from, float seconds) => Enter(Array.Find(states, known => known.Plan.Name == state)!, from, seconds);

    public void Advance(float seconds)
    {
        time += seconds * current.Plan.Speed;
        // The fade ignores the state's own speed.
        faded += seconds;
        var before = current;
        Call();
        // A call may itself have changed the state; the new state's ways then wait for the next
        // Advance.
        if (current == before && WayOut() is { } way)
        {
            foreach (var trigger in way.Triggers)
            {
                // Only marked here. The Animator removes used triggers after all layers have
                // advanced, so one trigger can move several layers.
                animator.Use(trigger);
            }
            Play(way.To, 0, way.Fade);
        }
    }

    /// <summary>Adds what this layer wants to this frame's values.</summary>
    public void Mix(List<AnimatedValue> mixed)
    {
        var weight = IsFading ? Ease.InOutSine.At(faded / fade) : 1;
        // At 2.5 seconds of a 2-second state, a loop shows 0.5 and any other stays at 2.
        var plays = current.Plan.Loops ? (float)(time % current.Plan.Length) : (float)Math.Min(time, current.Plan.Length);
        // Backwards, because shares are removed on the way.
        for (var i = shares.Count - 1; i >= 0; i--)
        {
            var share = shares[i];
            var value = share.Value;
            var wanted = share.Track?.At(Math.Max(0, plays)) ?? value.Rest;
            share.Last = Sample.Mix(share.From, wanted, weight);
            // The first layer to reach a value this frame starts from Rest; later layers mix over
            // its result.
            if (!value.IsMixed)
            {
                value.IsMixed = true;
                value.Mixed = value.Rest;
                mixed.Add(value);
            }
            value.Mixed = Sample.Mix(value.Mixed, share.Last, plan.Weight);
            // With the fade over, this frame has already blended the value to rest, so the share
            // can go.
            if (share.Track is null && !IsFading)
            {
                value.Users--;
                shares.RemoveAt(i);
            }
        }
    }

    /// <summary>Gives back all it moves, as it was or as it is now.</summary>
    public void LetGo(bool restore)
    {
        foreach (var share in shares)
        {
            // Only the last layer to let go writes the rest value; before that another still moves
            // it.
            if (--share.Value.Users == 0 && restore && !share.Value.StaysWhenHidden)
            {
                share.Value.Write(share.Value.Rest);
            }
        }
        shares.Clear();
    }

    /// <summary>Takes hold again of what its state moves.</summary>
    public void TakeHold() => Take(current);

    private void Enter(BoundState state, float from, float seconds)
    {
        current.Leave?.Invoke();
        current = state;
        // Starting at 0.5 of a 2-second state sets both to 1, so calls at or before 1 are skipped.
        // From the start, -1 lets a call at 0 fire, since Call wants moments strictly later.
        time = calledUntil = from * state.Plan.Length;
        if (from == 0)
        {
            calledUntil = -1;
        }
        (fade, faded) = (seconds, 0);
        Take(state);
        // Comes last, so an operation that plays another state finds this one fully set up.
        state.Enter?.Invoke();
    }

    private void Take(BoundState state)
    {
        // Each share starts over from what it last showed, without a track. Those the new state
        // also moves get one below; the rest fade back.
        foreach (var share in shares)
        {
            (share.From, share.Track) = (share.Last, null);
        }
        foreach (var track in state.Tracks)
        {
            var share = shares.Find(known => known.Value == track.Value);
            if (share is null)
            {
                share = new Share(track.Value);
                shares.Add(share);
                var present = track.Value.Read();
                // Only the first holder records Rest. For a second layer the value read is already
                // animated and would be wrong to return to.
                if (track.Value.Users++ == 0)
                {
                    track.Value.Rest = present;
                }
                share.From = share.Last = present;
            }
            share.Track = track;
        }
    }

    /// <summary>The operations whose moments have come, also when a long frame or a loop's end lies between.</summary>
    private void Call()
    {
        var (state, length) = (current, (double)current.Plan.Length);
        var (from, until) = (calledUntil, state.Plan.Loops ? time : Math.Min(time, length));
        // Set before any operation runs: one that changes state sets calledUntil anew in Enter,
        // and a later write here would spoil that. Max keeps time running backwards from firing
        // calls twice.
        calledUntil = Math.Max(from, until);
        var lastRound = state.Plan.Loops ? Math.Floor(until / length) : 0;
        // In a 2-second loop with a call at 0.5, going from 1.5 to 4.75 covers rounds 0 to 2 and
        // fires at 2.5 and 4.5.
        for (var round = Math.Max(0, Math.Floor(from / length)); state.Calls.Length > 0 && round <= lastRound; round++)
        {
            foreach (var (at, operation) in state.Calls)
            {
                var moment = round * length + at;
                // Once an operation has changed the state, the old state's remaining calls are
                // dropped.
                if (moment > from && moment <= until && current == state)
                {
                    operation.Invoke();
                }
            }
        }
    }

    /// <summary>
    /// Ways from any state go before the state's own, and the first open one wins.
    /// </summary>
    private AnimationWay? WayOut()
    {
        foreach (var way in plan.FromAny)
        {
            // A state that an open condition leads to is not entered again and again.
            if ((way.Triggers.Length > 0 || way.To != current.Plan.Name) && IsOpen(way))
            {
                return way;
            }
        }
        foreach (var way in current.Plan.Ways)
        {
            if (IsOpen(way))
            {
                return way;
            }
        }
        return null;
    }

    /// <summary>
    /// Wait, triggers and conditions must all be met. After counts runs, so 1.5 in a loop is the
    /// middle of the second. Nothing is used up here, as an open way may not be taken.
    /// </summary>
    private bool IsOpen(AnimationWay way)
    {
        // Sixty added sixtieths are a hair less than one second.
        if (way.After >= 0 && time / current.Plan.Length < way.After - 0.0001)
        {
            return false;
        }
        foreach (var trigger in way.Triggers)
        {
            if (!animator.IsWaiting(trigger))
            {
                return false;
            }
        }
        foreach (var condition in way.Conditions)
        {
            var value = animator.Number(condition.Name);
            var holds = condition.Comparison switch
            {
                Comparison.Is => value == condition.Than,
                Comparison.IsNot => value != condition.Than,
                Comparison.Above => value > condition.Than,
                _ => value < condition.Than,
            };
            if (!holds)
            {
                return false;
            }
        }
        return true;
    }

    /// <summary>This layer's part in one value. Without a track the value is on its way back to rest.</summary>
    private sealed class Share(AnimatedValue value)
    {
        public AnimatedValue Value { get; } = value;

        public BoundTrack? Track { get; set; }

        public Sample From { get; set; }

        /// <summary>
        /// The value before the layer's weight is applied; Take makes it the next From, so a change
        /// in mid-fade doesn't jump.
        /// </summary>
        public Sample Last { get; set; }
    }
}
