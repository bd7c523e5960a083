/*
 * Moves each modal that has come to the top to the end of the shared history list.
 */
namespace Tormel.Game.Base.Ui.Modals;

/// <summary>What came to the top last stands last in the history.</summary>
public sealed class AddModalToHistorySystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.TopModal.Added())
{
    protected override bool Filter(GameEntity entity) => entity.isTopModal;

    protected override void Execute(List<GameEntity> entities)
    {
        var history = contexts.game.modalHistory.Value;
        foreach (var entity in entities)
        {
            // Removed first so that it stands there once: A, B becomes B, A when A returns to the
            // top.
            history.Remove(entity);
            history.Add(entity);
        }
        contexts.game.ReplaceModalHistory(history);
    }
}
