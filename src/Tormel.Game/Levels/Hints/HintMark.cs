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

    /// <summary>Cells from the middle of the block to the ring.</summary>
    const float Reach = 0.95f;

    readonly Ring ring = new();
    GameEntity? shown;

    bool IsNeeded =>
        Contexts.game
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
        var isOn = IsNeeded && (IsThere(shown) || Find());
        ring.Active = isOn;
        if (!isOn || Host.Current.Scene.MainCamera is not { } camera)
            return;
        var block = View(shown!).Position;
        var middle = camera.WorldToScreen(block) with { Z = 0 };
        var corner = camera.WorldToScreen(block + camera.Node.Up * Reach) with { Z = 0 };
        ring.Position = middle;
        ring.Radius = Vector3.Distance(middle, corner);
    }

    static bool IsThere(GameEntity? block) =>
        block is { isEnabled: true, isMovedOut: false, isDestroyed: false, hasView: true };

    /// <summary>The player should see it without turning the pile, if there is such a block.</summary>
    bool Find()
    {
        GameEntity[] others =
        [
            .. Contexts
                .game.GetGroup(BlockService.BlockMatcher)
                .Where(static block => !IsThere(block) || !BlockService.CanLeave(block)),
        ];
        return BlockService.TryGetMostVisibleBlock(out shown, others) && !others.Contains(shown);
    }

    static Node View(GameEntity block) => ((BlockView)block.view.Value).Node;

    sealed class Ring : Element
    {
        public float Radius
        {
            get;
            set
            {
                // The pile bobs a little all the time.
                if (MathF.Abs(field - value) < 1)
                    return;
                field = value;
                Redraw();
            }
        }

        public Ring()
            : base("hint ring") => Add(new UiPulse());

        protected override float Bleed => Radius * 2;

        protected override void Draw(SKCanvas canvas)
        {
            canvas.DrawCircle(0, 0, Radius, Paints.Line(Configs.Theme.Shadow.WithAlpha(0.3f), 28));
            canvas.DrawCircle(0, 0, Radius, Paints.Line(Color.White, 16));
            canvas.DrawCircle(0, 0, Radius, Paints.Line(Configs.Theme.Violet.Face, 7));
        }
    }
}
