using SkiaSharp;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Ui.Blockers;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Levels.Hints;

/// <summary>Rings around a block that can leave, while a hint is on; they move on to the next one when it has left.</summary>
[ViewAsset(Asset)]
public sealed class HintMark : DefaultGameUiView
{
    public const string Asset = "HintMark";

    readonly Ring ring = new();
    GameEntity? shown;

    public override bool IsVisible =>
        base.IsVisible
        && Contexts.game
            is {
                hasLevelHint: true,
                isLevelComplete: false,
                isLevelFailed: false,
                isAllFadeInComplete: true
            }
        && LevelService.IsMainTrack;

    protected override void Make() => Root.Put(ring);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.EveryStep(Follow);
    }

    void Follow()
    {
        var isOn = IsVisible && (IsThere(shown) || Find());
        ring.Active = isOn;
        if (isOn && Host.Current.Scene.MainCamera is { } camera)
            ring.Position = camera.WorldToScreen(View(shown!).Position) with { Z = 0 };
    }

    static bool IsThere(GameEntity? block) =>
        block is { isEnabled: true, isMovedOut: false, isDestroyed: false, hasView: true };

    bool Find()
    {
        var blocks = Contexts.game.GetGroup(BlockService.BlockMatcher);
        shown = blocks
            .Where(static block => IsThere(block) && BlockService.CanLeave(block))
            .MinBy(DistanceToCamera);
        return shown != null;
    }

    /// <summary>The player should see it without turning the pile.</summary>
    static float DistanceToCamera(GameEntity block) =>
        Vector3.Distance(View(block).Position, Host.Current.Scene.MainCamera!.Node.Position);

    static Node View(GameEntity block) => ((BlockView)block.view.Value).Node;

    sealed class Ring : Element
    {
        const float Radius = 74;

        public Ring()
            : base("hint ring") => Add(new UiPulse());

        protected override float Bleed => Radius * 2;

        protected override void Draw(SKCanvas canvas)
        {
            canvas.DrawCircle(0, 0, Radius, Paints.Line(Color.White.WithAlpha(0.9f), 16));
            canvas.DrawCircle(0, 0, Radius, Paints.Line(Configs.Theme.Sun.Face, 9));
        }
    }
}
