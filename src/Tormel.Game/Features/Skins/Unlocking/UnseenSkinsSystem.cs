/*
 * Keeps an entity with UnseenThemes for each skin type that has more unlocked skins than seen
 * ones. The marks are worked out afresh at Initialize and whenever a skin gains or loses
 * SkinUnlocked or SkinSeen. UpdateMarks creates or destroys a mark only where the state has
 * changed, so repeated runs add no second one.
 */
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Unlocking;

/// <summary>Marks the types of which the player has skins that were never looked at.</summary>
sealed class UnseenSkinsSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.SkinUnlocked.AddedOrRemoved(),
        GameMatcher.SkinSeen.AddedOrRemoved()
    ),
        IInitializeSystem
{
    readonly GameContext game = contexts.game;
    readonly Group<GameEntity> unlocked = contexts.game.GetGroup(GameMatcher.SkinUnlocked);
    readonly Group<GameEntity> seen = contexts.game.GetGroup(GameMatcher.SkinSeen);

    public void Initialize() => UpdateMarks();

    /// <summary>
    /// Removals must pass too, since a lost flag changes the counts as much as a new one.
    /// </summary>
    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities) => UpdateMarks();

    void UpdateMarks()
    {
        foreach (var type in SkinService.GetSkinTypes())
        {
            // Only totals are compared: 3 unlocked and 2 seen make a mark, 3 and 3 take it away.
            var isNews = CountOf(seen, type) < CountOf(unlocked, type);
            var mark = game.GetEntityWithUnseenThemes(type);
            if (isNews && mark == null)
                game.CreateEntity().AddUnseenThemes(type);
            else if (!isNews && mark != null)
                mark.isDestroyed = true;
        }
    }

    static int CountOf(Group<GameEntity> skins, string type)
    {
        var count = 0;
        foreach (var skin in skins)
            if (skin.hasSkinType && skin.skinType.Value == type)
                count++;
        return count;
    }
}
