using SkiaSharp;

namespace Tormel.Game.Progression.Moves;

/// <summary>The moves that are left, on levels that count them. The last few turn red.</summary>
public sealed class MoveCounter
    : Element,
        IAnyChallengeRemainingMovesListener,
        IAnyStartLevelListener,
        IGround
{
    const int Few = 5;
    const float CountTime = 0.4f;

    readonly Scope scope = Host.Current.Scope.Child("move counter");
    readonly Row row = new() { Padding = new(26, 0, 32, 0), Spacing = 14 };
    readonly UiIcon icon = new("moves", 46, Tones.Accent);
    readonly UiLabel label = new("", UiLabelStyle.SmallNumber);
    Timeline? motion;

    public Color Ink => Configs.Theme.Ink;
    public Color Ink2 => Configs.Theme.Ink2;

    static GameContext Game => Contexts.sharedInstance.game;

    static int Moves => Game.hasChallengeRemainingMoves ? Game.challengeRemainingMoves.Value : 0;

    public MoveCounter()
        : base("move counter")
    {
        Height = 76;
        row.Fill();
        row.Put(icon, label);
        this.Put(row);
        scope.Listen<IAnyChallengeRemainingMovesListener>(this);
        scope.Listen<IAnyStartLevelListener>(this);
        Show(Moves);
    }

    public void OnAnyChallengeRemainingMoves(GameEntity entity, int value)
    {
        if (motion is { IsRunning: true })
            return;
        Show(value);
        Jump(0.15f);
    }

    /// <summary>Counts up, so that the player sees that this level has a limit.</summary>
    public void OnAnyStartLevel(GameEntity entity, int value)
    {
        Show(0);
        motion?.Stop();
        motion = Timeline.In(scope);
        motion.Wait(0.25f);
        motion.Then(Tweens.Float(0, 1, CountTime, share => Show((int)(share * Moves))));
        motion.OnComplete(() => Jump(0.2f));
    }

    protected override float Bleed => 48;

    protected override Vector2 Measure(float width) => row.Needs();

    protected override void ChildNeedsChanged() => ContentChanged();

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Chip(canvas, box, Size.Y / 2);
        canvas.FillBox(box, Size.Y / 2, Configs.Theme.Surface);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }

    void Show(int moves)
    {
        Active = MovesOnTheMainTrackService.IsActive;
        label.Source = () => Localization.Current.ChallengeMovesMovesLeft($"{moves}");
        label.Tone = moves <= Few && Moves <= Few ? Tones.Warning : Tones.Ink;
    }

    void Jump(float seconds) =>
        Timeline
            .In(scope)
            .Then(Tweens.PunchScale(this, new Vector3(-0.2f, -0.2f, 0), seconds, 0, 0));
}
