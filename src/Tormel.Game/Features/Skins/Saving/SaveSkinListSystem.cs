namespace Tormel.Game.Features.Skins.Saving;

/// <summary>Keeps the ids of all skins that carry a flag.</summary>
sealed class SaveSkinListSystem(
    Contexts contexts,
    Matcher<GameEntity> flag,
    SavedSkinList saved,
    Func<GameEntity, bool> isIn
) : ReactiveSystem<GameEntity>(contexts.game, flag.AddedOrRemoved()), ITearDownSystem
{
    protected override bool Filter(GameEntity entity) => entity.hasSkinId;

    protected override void Execute(List<GameEntity> entities) =>
        saved.Change(entities.Select(skin => (skin.skinId.Value, isIn(skin))));

    /// <summary>Writes what changed since the last frame.</summary>
    public void TearDown() => Execute();

    public override string ToString() => $"Save {saved.Key}";
}
