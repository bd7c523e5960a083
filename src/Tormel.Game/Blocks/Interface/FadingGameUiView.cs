using Tormel.Game.Base.Ui.Blockers;

namespace Tormel.Game.Blocks.Interface;

/// <summary>What stands around the pile of the main track. A tap beside all blocks fades it out and in.</summary>
public abstract class FadingGameUiView : DefaultGameUiView
{
    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        _ = new FadeByTap(contexts.game, Scope, Root);
    }
}
