namespace Velundra.Engine;

/// <summary>
/// Plays the named states of its <see cref="Animations"/>. While it is on, it owns the values that its present state
/// moves; what the next state does not move goes back to how it was.
/// </summary>
[InBundles]
public sealed class Animator : Component
{
    private readonly HashSet<string> triggers = [];
    private readonly HashSet<string> used = [];
    private readonly Dictionary<string, float> numbers = [];
    private readonly HashSet<string> told = [];
    private readonly List<AnimatedValue> mixed = [];
    private AnimatorLayer[] layers = [];
    private bool isBound;
    private bool wasHidden;

    /// <summary>A file NAME.anim.xml by its name, or written inside the component in the scene.</summary>
    public AnimationSet? Animations
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Unbind();
            }
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>Goes on while the game's clock is slowed or stopped.</summary>
    public bool InRealTime { get; set; }

    /// <summary>The state of the first layer. From the moment a change begins, it is the new one.</summary>
    public AnimatorState State => StateOf(0);

    /// <summary>Every name that the ways between states ask for.</summary>
    public IEnumerable<(string Name, AnimatorValueKind Kind)> Values =>
        Animations?.Values.Select(value => (value.Key, value.Value)) ?? [];

    public AnimatorState StateOf(int layer) => Layers.Length > layer && layer >= 0 ? Layers[layer].State : new AnimatorState("", 0, 0, false);

    public bool IsChanging(int layer = 0) => layer >= 0 && layer < Layers.Length && Layers[layer].IsFading;

    /// <summary>-1 where there is no such layer.</summary>
    public int LayerNamed(string name) => Array.FindIndex(Layers, layer => layer.Name == name);

    /// <summary>Also as "Base Layer.happy".</summary>
    public bool HasState(string name) =>
        Animations?.Layers.Exists(layer => layer.States.Exists(state => state.Name == name || $"{layer.Name}.{state.Name}" == name)) == true;

    /// <summary>Whether any way between states asks for this trigger, switch or number.</summary>
    public bool HasValue(string name) => Animations?.Values.ContainsKey(name) == true;

    /// <summary>Waits until a way between states uses it, or until it is taken back.</summary>
    public void Trigger(string name)
    {
        if (Knows(name))
        {
            triggers.Add(name);
        }
    }

    public void TakeBack(string trigger) => triggers.Remove(trigger);

    public void Set(string name, bool value) => Set(name, value ? 1 : 0);

    public void Set(string name, float value)
    {
        if (Knows(name))
        {
            numbers[name] = value;
        }
    }

    public bool Is(string name) => Number(name) != 0;

    public float Number(string name) => numbers.GetValueOrDefault(name);

    /// <summary>Goes to a state at once; one that it is in already goes on undisturbed.</summary>
    public void Play(string state)
    {
        if (Find(state, -1) is var (layer, name) && layer.State.Name != name)
        {
            layer.Play(name, 0, 0);
        }
        else
        {
            TellIfMissing(state);
        }
    }

    /// <param name="from">The moment to begin with: 0 is the start, 1 the end.</param>
    /// <param name="layer">Only there; otherwise the first layer that has such a state.</param>
    public void Play(string state, float from, int layer = -1) => FadeTo(state, 0, from, layer);

    /// <summary>Goes over softly from what is shown now.</summary>
    public void FadeTo(string state, float seconds, float from = 0, int layer = -1)
    {
        if (Find(state, layer) is var (found, name))
        {
            found.Play(name, from, seconds);
        }
        else
        {
            TellIfMissing(state);
        }
    }

    /// <summary>Lets time pass for this animator alone; no time shows at once what was asked for.</summary>
    public void Advance(float seconds)
    {
        foreach (var layer in Layers)
        {
            layer.Advance(seconds * Speed);
        }
        triggers.ExceptWith(used);
        used.Clear();
        // What was called may have switched it off.
        if (!IsRunning)
        {
            return;
        }
        foreach (var layer in layers)
        {
            layer.Mix(mixed);
        }
        foreach (var value in mixed)
        {
            value.IsMixed = false;
            // An animation may hide its own object; then all it moved is back at rest.
            if (IsRunning)
            {
                value.Write(value.Mixed);
            }
        }
        mixed.Clear();
    }

    /// <summary>For the check of scenes: everything its animations name and the scene lacks.</summary>
    internal void Inspect(Action<SceneProblem> tell)
    {
        if (Object.Get<Puppet>() is { Figure: "" })
        {
            // Who that is, is known only in play.
            return;
        }
        var values = new Dictionary<(SceneObject, string), AnimatedValue>();
        foreach (var state in Animations?.Layers.SelectMany(layer => layer.States) ?? [])
        {
            _ = new BoundState(state, Object, values, tell);
        }
    }

    internal bool IsWaiting(string trigger) => triggers.Contains(trigger);

    internal void Use(string trigger) => used.Add(trigger);

    internal override void Enter()
    {
        Animators.Add(this);
        if (wasHidden)
        {
            wasHidden = false;
            Unbind();
        }
        else if (isBound)
        {
            foreach (var layer in layers)
            {
                layer.TakeHold();
            }
        }
    }

    /// <summary>Switched off alone it only lets go; hidden with its object it begins anew.</summary>
    internal override void Leave()
    {
        Animators.Remove(this);
        wasHidden = !Object.IsActive;
        foreach (var layer in layers)
        {
            layer.LetGo(restore: wasHidden && Object.Exists());
        }
    }

    private AnimatorLayer[] Layers
    {
        get
        {
            if (!isBound && Animations is not null && Object.Exists())
            {
                isBound = true;
                var values = new Dictionary<(SceneObject, string), AnimatedValue>();
                layers = [.. Animations.Layers.Select(layer => new AnimatorLayer(this, layer, values))];
                foreach (var layer in layers)
                {
                    layer.Begin();
                }
            }
            return layers;
        }
    }

    private void Unbind()
    {
        foreach (var layer in layers)
        {
            layer.LetGo(restore: false);
        }
        (layers, isBound) = ([], false);
        triggers.Clear();
        numbers.Clear();
    }

    private (AnimatorLayer Layer, string State)? Find(string state, int index)
    {
        for (var i = 0; i < Layers.Length; i++)
        {
            var layer = layers[i];
            var name = state.StartsWith(layer.Name) && state.Length > layer.Name.Length && state[layer.Name.Length] == '.'
                ? state[(layer.Name.Length + 1)..]
                : state;
            if ((index < 0 || index == i) && layer.Has(name))
            {
                return (layer, name);
            }
        }
        return null;
    }

    private void TellIfMissing(string state)
    {
        if (!HasState(state) && told.Add(state))
        {
            Log.Warn($"The animator of {Object.Path} has no state {state}");
        }
    }

    private bool Knows(string name)
    {
        if (HasValue(name))
        {
            return true;
        }
        if (told.Add(name))
        {
            Log.Warn($"Nothing in the animator of {Object.Path} asks for {name}");
        }
        return false;
    }
}

/// <param name="Length">Seconds of one run.</param>
/// <param name="Progress">Runs played so far: 0.5 is half of the first, 1 its end, and it goes on counting.</param>
public readonly record struct AnimatorState(string Name, float Length, float Progress, bool Loops);
