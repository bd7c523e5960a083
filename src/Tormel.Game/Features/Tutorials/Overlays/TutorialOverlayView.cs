using Tormel.Game.Base.Ui.Fingers;

namespace Tormel.Game.Features.Tutorials.Overlays;

/// <summary>
/// Darkens the game, lights up what the current step points at, and goes on when the player has done it.
/// <see cref="Build"/> names the steps in their order. It ends with the level at the latest.
/// </summary>
public abstract class TutorialOverlayView
    : UiView,
        IAnyLevelFailedListener,
        IAnyLevelCompleteListener
{
    const float FadeSeconds = 0.2f;

    readonly Spotlight spotlight = new() { Color = Configs.Theme.Veil.WithAlpha(0.6f) };
    TutorialData? tutorial;
    bool isEnding;

    public List<TutorialStep> TutorialSteps { get; } = [];

    /// <summary>Seconds before it comes, and before it goes.</summary>
    protected float TutorialShowDelay { get; init; }

    protected int CurrentTutorialStep
    {
        get => Contexts.game.overlayTutorialActiveStepIndex.Value;
        set => Contexts.game.ReplaceOverlayTutorialActiveStepIndex(value);
    }

    /// <summary>Adds the steps.</summary>
    protected abstract void Build();

    protected override void Make()
    {
        Root.Put(spotlight);
        Build();
    }

    /// <summary>A step that is done with a press on what it points at; a hand shows it and a bubble says why.</summary>
    protected TutorialStep Tap(string text)
    {
        var spot = new TargetSpot();
        var finger = new TappingFinger();
        var bubble = new SpeechBubble(text);
        finger.Add(new OverlayTutorialFingerView());
        Root.Put(spot, bubble, finger);
        var step = new TutorialStep { InteractionButton = spot };
        step.Objects.ObjectsToAlign.AddRange([spot, finger]);
        step.Objects.OtherObjects.Add(bubble);
        step.Objects.Placed += place => bubble.StandBeside(TappingFinger.WithHand(place));
        return step;
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyLevelFailedListener>(this);
        Scope.Listen<IAnyLevelCompleteListener>(this);
        Scope.OnEnd(Release);
        CurrentTutorialStep = 0;
        for (var i = 0; i < TutorialSteps.Count; i++)
            TutorialSteps[i].Initialize(Scope, i, OnStepComplete, OnSubStepComplete);
        contexts.game.isOverlayTutorialActive = true;
        Host.Current.Interface.Focus.Enter(Root);
        if (entity.hasOverlayTutorial)
            Aim(entity.overlayTutorial.Value);
        Fade(to: 1, Ease.InSine, () => Activate(0));
    }

    public void OnAnyLevelFailed(GameEntity entity) => End();

    public void OnAnyLevelComplete(GameEntity entity) => End();

    /// <summary>A step is done: the next one follows, and whoever asked for the tutorial hears of it.</summary>
    protected virtual void OnStepComplete(int stepIndex, Vector3Int cell)
    {
        Scope.After(TutorialSteps[stepIndex].InteractionDelay, GoOn, unscaled: true);
        DataOf(stepIndex)?.OnStepComplete?.Invoke();
    }

    protected virtual void OnSubStepComplete(int subStepIndex, Vector3Int cell) =>
        DataOf(CurrentTutorialStep)
            ?.TutorialSubStepDataArray.ElementAtOrDefault(subStepIndex)
            ?.OnSubStepComplete?.Invoke();

    TutorialStepData? DataOf(int step) => tutorial?.TutorialStepDataArray.ElementAtOrDefault(step);

    void Aim(TutorialData data)
    {
        tutorial = data;
        foreach (var aim in data.TutorialStepDataArray)
        {
            if (TutorialSteps.ElementAtOrDefault(aim.StepIndex) is not { } step)
                continue;
            step.Objects.Target = aim.Target;
            foreach (var part in aim.TutorialSubStepDataArray)
                if (step.SubSteps.ElementAtOrDefault(part.SubStepIndex) is { } subStep)
                    subStep.Objects.Target = part.Target;
        }
    }

    void GoOn()
    {
        if (isEnding)
            return;
        TutorialSteps[CurrentTutorialStep].Deactivate();
        CurrentTutorialStep++;
        Activate(CurrentTutorialStep);
    }

    void Activate(int step)
    {
        if (step < TutorialSteps.Count)
            TutorialSteps[step].Activate();
        else
            End();
    }

    /// <summary>The pile moves a little all the time, and the light with it.</summary>
    protected override void OnLateUpdate()
    {
        if (isEnding)
            return;
        StepBehindPopups();
        if (TutorialSteps.ElementAtOrDefault(CurrentTutorialStep) is not { } step)
            return;
        step.Objects.AlignGameObjects();
        spotlight.Hole = step.Objects.Place is { Width: > 0 } place ? place : null;
    }

    /// <summary>The last block that flew may still bring a new rank: its popup comes first, then the lesson goes on.</summary>
    void StepBehindPopups()
    {
        var isCovered = ModalService.Instance.HasAnyModalUi;
        if (isCovered)
            // Also while it fades in.
            Root.Alpha = 0;
        else if (!Root.IsInteractive)
            Root.Alpha = 1;
        Root.IsInteractive = !isCovered;
    }

    void End()
    {
        if (isEnding)
            return;
        isEnding = true;
        Root.IsInteractive = false;
        Unlock();
        Fade(to: 0, Ease.OutSine, () => LinkedEntity.isDestroyed = true);
    }

    void Fade(float to, EaseFunction ease, Action then)
    {
        Root.Alpha = 1 - to;
        var fade = Timeline.In(Scope);
        fade.Unscaled = true;
        fade.At(TutorialShowDelay, Tweens.Alpha(Root, to, FadeSeconds).By(ease)).OnComplete(then);
    }

    /// <summary>Frees only what it has locked itself: modes have locks of their own.</summary>
    void Unlock()
    {
        if (tutorial is { DisableBlockInteraction: true })
            OverlayTutorialService.ChangeBlockInteractionLockStatus(false);
        if (tutorial is { DisableCameraInteraction: true })
            OverlayTutorialService.ChangeCameraLockStatus(false);
    }

    void Release()
    {
        if (!isEnding)
            Unlock();
        Contexts.game.isOverlayTutorialActive = false;
    }
}
