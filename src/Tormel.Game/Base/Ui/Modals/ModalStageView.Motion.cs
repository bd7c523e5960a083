namespace Tormel.Game.Base.Ui.Modals;

/// <summary>
/// It comes and goes with a movement. Nothing on it can be pressed before it is fully there. Its back button, if it has one,
/// also makes the back key work.
/// </summary>
public abstract partial class ModalStageView
{
    readonly Element shield = new("shield") { CatchesPointer = true };
    Timeline? motion;
    Action? goBack;
    bool knowsBackKey;

    /// <summary>Closes the view.</summary>
    public UiButtonBase? BackButton { get; protected set; }

    /// <summary>The game stands still until the player has chosen, so nothing else may close it.</summary>
    public virtual bool NeedsAnswer => false;

    /// <summary>
    /// What somebody presses who wants nothing but to go on: it costs nothing and chooses nothing. Bots and tests come past
    /// every screen and popup by it. Null where only an answer helps that isn't theirs to give.
    /// </summary>
    public virtual UiButtonBase? PlainAnswer => BackButton;

    public bool IsShowing { get; private set; }
    public bool IsShowed { get; private set; }
    public bool IsHiding { get; private set; }

    /// <summary>It begins to appear, for the first time or again.</summary>
    public event Action? ShowAnimStart;
    public event Action? ShowAnimEnd;
    public event Action? HideAnimStart;

    public bool CanGoBack => BackButton is { Active: true } && IsOpen;

    bool IsOpen => IsLinked && LinkedEntity.isEnabled;

    /// <summary>Moves it into its place.</summary>
    protected virtual void MoveIn(Timeline motion, bool isResuming) { }

    /// <summary>Moves it away: for good, or because another one covers it.</summary>
    protected virtual void MoveOut(Timeline motion, bool isSuspending) { }

    /// <summary>What the back key does while there is nothing to go back with.</summary>
    protected virtual Action? WithoutGoingBack => null;

    /// <summary>It is fully there.</summary>
    protected virtual void AddListeners() { }

    /// <summary>It begins to go.</summary>
    protected virtual void RemoveListeners() { }

    /// <summary>Ends its entity, and with it the view.</summary>
    public void Close()
    {
        if (IsOpen)
            LinkedEntity.isDestroyed = true;
    }

    /// <summary>What the back button and the back key do: as a rule they close the view.</summary>
    protected virtual void GoBack() => Close();

    public virtual void Show(Action<ModalStageView>? onComplete = null)
    {
        Switch(true);
        ListenToBackKey();
        Appear(isResuming: false, onComplete);
    }

    public virtual void Resume(Action<ModalStageView>? onComplete = null)
    {
        Switch(true);
        // Another one may have covered it before it was ever shown.
        if (!knowsBackKey)
            ListenToBackKey();
        Appear(isResuming: true, onComplete);
    }

    public virtual void Hide(Action<ModalStageView>? onComplete = null)
    {
        ForgetBackKey();
        Disappear(isSuspending: false, () => Switch(false, onComplete));
    }

    public virtual void Suspend(Action<ModalStageView>? onComplete = null) =>
        Disappear(isSuspending: true, () => Switch(false, onComplete));

    public override void Unlink()
    {
        ForgetBackKey();
        knowsBackKey = false;
        base.Unlink();
    }

    void Appear(bool isResuming, Action<ModalStageView>? onComplete)
    {
        Shield();
        var timeline = Begin();
        IsShowing = true;
        ShowAnimStart?.Invoke();
        MoveIn(timeline, isResuming);
        timeline.OnComplete(() => Dare(() => Arrive(isResuming, onComplete)));
    }

    void Arrive(bool isResuming, Action<ModalStageView>? onComplete)
    {
        shield.Active = false;
        Host.Current.Interface.Focus.Enter(Root, isResuming);
        BackButton?.AddClickListener(CloseByButton);
        AddListeners();
        ShowAnimEnd?.Invoke();
        onComplete?.Invoke(this);
        IsShowing = false;
        IsShowed = true;
    }

    void Disappear(bool isSuspending, Action onComplete)
    {
        Shield();
        var timeline = Begin();
        BackButton?.RemoveAllClickListeners();
        RemoveListeners();
        IsHiding = true;
        HideAnimStart?.Invoke();
        MoveOut(timeline, isSuspending);
        timeline.OnComplete(() =>
            Dare(() =>
            {
                onComplete();
                IsHiding = IsShowed = false;
            })
        );
    }

    /// <summary>Drops a movement that is still on its way, with everything that waited for its end.</summary>
    protected Timeline Begin()
    {
        motion?.Stop();
        motion = Timeline.In(Scope);
        // Popups open while the game stands still, too.
        motion.Unscaled = true;
        return motion;
    }

    void Shield()
    {
        if (shield.Parent == null)
        {
            shield.SetParent(Root, keepWorld: false);
            shield.Fill();
        }
        shield.SetAsLastSibling();
        shield.Active = true;
    }

    void CloseByButton(UiButtonBase button) => GoBack();

    void ListenToBackKey()
    {
        ForgetBackKey();
        knowsBackKey = true;
        goBack = CanGoBack ? GoBack : WithoutGoingBack;
        if (goBack != null)
            Contexts.app.goBackActions.Value.Add(goBack);
    }

    void ForgetBackKey()
    {
        if (goBack != null)
            Contexts.app.goBackActions.Value.Remove(goBack);
        goBack = null;
    }
}
