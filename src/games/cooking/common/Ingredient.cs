namespace Velundra.Games.Cooking.Common;

/// <summary>Where an ingredient is.</summary>
public enum itemType
{
    /// <summary>On its shelf: the child takes it onto the tray.</summary>
    pickUp,

    /// <summary>On the board, where it gives pieces.</summary>
    design,
}

/// <summary>Comes from its shelf onto the tray, by dragging or by a tap; what was chosen lies on the board later and gives pieces.</summary>
public abstract class Ingredient : KitchenItem
{
    private const float Near = 1;

    public itemType type;

    /// <summary>Which one it is.</summary>
    public int index;

    /// <summary>Where it lands on the tray.</summary>
    public SceneObject? starParticle;

    private Animator? zumi;
    private bool stopHover = true;
    private bool zealVoicePlayed;
    private bool isNamed;

    private bool IsNear => tray?.Slot is { } slot && Vector2.Distance(Position, slot.Position) < Near;

    /// <summary>Nobody has asked for anything: whatever the child takes is right, and is praised.</summary>
    private bool IsOwnChoice => tray is { Wanted.Count: 0 };

    /// <summary>Its name, as one is glad to hear it.</summary>
    protected virtual SoundClip? Praise => voice;

    protected abstract void TakePiece(Vector2 finger);

    protected override void OnStart()
    {
        base.OnStart();
        zumi = Find.Tagged("Zumi")?.Get<Animator>();
        SmoothScaleUp(0.6f);
        Need<Collider>().Enabled = true;
    }

    protected override void OnFrame()
    {
        if (type == itemType.pickUp)
        {
            HandleZumiVoice();
        }
    }

    protected override void HandlePickUp(Vector2 finger)
    {
        if (type == itemType.design)
        {
            TakePiece(finger);
        }
        else
        {
            PickUp();
        }
    }

    protected override void HandleDrag(Vector2 place)
    {
        if (type == itemType.design)
        {
            CarryPiece(place);
        }
        else
        {
            Carry(place);
        }
    }

    protected override void HandleDrop(bool isTap)
    {
        if (type == itemType.design)
        {
            DropPiece(isTap);
        }
        else
        {
            Drop(isTap);
        }
    }

    private void PickUp()
    {
        Bank?.PlaySFX("PickUp");
        if (tray is null or { trayIsFull: true })
        {
            return;
        }
        spriteRenderer.Order = InHand;
        ScaleTo(Object, dragScale);
        caption?.TitlePopUp(title, titleTextColor, false);
        ShowFoot(false);
        if (zumi?.State.Name == "Idle" && !script.coroutineIsRunning && Bank is { IsSpeaking: false })
        {
            script.coroutineIsRunning = isNamed = true;
            zumi.Trigger("Ingredient_Dialog");
            Bank.PlayClip(IsOwnChoice ? Praise : voice, 0);
        }
    }

    private void Carry(Vector2 place)
    {
        if (tray is null or { trayIsFull: true })
        {
            return;
        }
        Position = place;
        tray.ChangeSlotAlpha(IsNear);
        zumi?.Set("IsNearTray", IsNear);
        if (IsNear && stopHover)
        {
            stopHover = false;
            Run(HoverLoop());
        }
        else if (!IsNear)
        {
            stopHover = true;
            QuietZeal();
        }
    }

    private void Drop(bool isTap)
    {
        stopHover = true;
        zumi?.Set("IsNearTray", false);
        if (tray is { IsThrowing: true })
        {
            // In another hand, while all watch what is wrong.
            GoHome();
        }
        else if (script.canDrag && tray is { trayIsFull: false, TakesAway: true } && !tray.HasRoomFor(index) && (isTap || IsNear || tray.IsUnder(Position)))
        {
            placed = true;
            QuietZeal();
            tray.ChangeSlotAlpha(false);
            script.coroutineIsRunning = false;
            tray.Run(tray.Throw(Object));
        }
        else if (!script.canDrag || tray is null || !tray.HasRoomFor(index))
        {
            GoHome();
        }
        else if (isTap)
        {
            OnObjectClicked();
        }
        else if (IsNear || tray.IsUnder(Position))
        {
            Give(tray, flies: !IsNear);
        }
        else if (SmallHand.GetsThere())
        {
            OnObjectClicked();
        }
        else
        {
            GoHome();
        }
    }

    /// <summary>A tap is as good as a drag.</summary>
    private void OnObjectClicked()
    {
        Give(tray!, flies: true);
        caption?.TitleShrink(false);
    }

    private void Give(IngredientTray tray, bool flies)
    {
        placed = true;
        if (IsOwnChoice && !isNamed)
        {
            // Somebody was speaking when it was taken.
            GameSounds.Narrator.SayNext(Praise);
        }
        Bank?.PlaySFX("LetGo");
        tray.ChangeSlotAlpha(false);
        StopAll();
        scaling?.Stop();
        Run(LandOnTray(tray, tray.Slot!, flies));
    }

    private void GoHome()
    {
        ReturnToStartPosition();
        if (tray is not null)
        {
            tray.slotHover = false;
            tray.ChangeSlotAlpha(false);
        }
    }

    private IEnumerator<Wait> LandOnTray(IngredientTray tray, SceneObject slot, bool flies)
    {
        tray.UnlockNextSlot(index, 0.3f);
        // The shelves are cleared soon.
        Object.SetParent(null);
        QuietZeal();
        yield return Run(MoveToSlot(slot.Position, 0.5f, flies, initialScale));
        spriteRenderer.Order = initialLayerOrder + 1;
        Object.SetParent(tray.Object);
        script.coroutineIsRunning = false;
        starParticle?.Copy(tray.Object, Position).Destroy(3);
        Bank?.PlaySFX("ItemPlaced");
        Destroy();
    }

    private IEnumerator<Wait> HoverLoop()
    {
        while (!stopHover)
        {
            ScaleTo(Object, dragScale * 1.2f, 0.3f);
            yield return Wait.Seconds(0.3f);
            ScaleTo(Object, dragScale, 0.3f);
            yield return Wait.Seconds(0.3f);
        }
    }

    /// <summary>Zumi can hardly wait while something hovers over the tray.</summary>
    private void HandleZumiVoice()
    {
        var isEager = !stopHover && zumi?.State.Name == "Zeal";
        // Quick hands would cut him short.
        if (isEager && !zealVoicePlayed && zumi!.State.Progress > 0.5f)
        {
            Bank?.PlayVoiceLine("Zeal");
            zealVoicePlayed = true;
        }
        zealVoicePlayed &= isEager;
    }

    private void QuietZeal()
    {
        if (Bank is { } bank && bank.IsSaying("Zeal"))
        {
            bank.StopClip();
        }
    }
}
