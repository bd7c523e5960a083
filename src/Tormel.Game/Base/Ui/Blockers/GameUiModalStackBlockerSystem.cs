/*
 * Enters itself among the UI blockers while the group of modals has members, and takes itself out
 * once it is empty.
 */
using Tormel.Game.Base.Blockers;

namespace Tormel.Game.Base.Ui.Blockers;

/// <summary>An open screen or popup hides the game's interface.</summary>
public sealed class GameUiModalStackBlockerSystem : ReactiveSystem<GameEntity>
{
    readonly GameContext game;
    readonly Group<GameEntity> modals;

    public GameUiModalStackBlockerSystem(Contexts contexts)
        : base(
            contexts.game,
            GameMatcher.Modal.AddedOrRemoved(),
            GameMatcher.GameUiIgnoreModal.AddedOrRemoved()
        )
    {
        game = contexts.game;
        modals = game.GetGroup(
            GameMatcher
                .AllOf(GameMatcher.ModalCategory)
                .NoneOf(GameMatcher.GameUiIgnoreModal, GameMatcher.Destroyed)
        );
    }

    /// <summary>
    /// Entities that lost a component must pass too, as a removal can be what empties the group.
    /// </summary>
    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        // The group decides, not the changed entities: when one of two modals closes, 1 is left
        // and the blocker stays.
        if (modals.Count > 0)
            game.uiBlockers.Add(this);
        else
            game.uiBlockers.Remove(this);
    }
}
