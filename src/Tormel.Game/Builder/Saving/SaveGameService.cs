namespace Tormel.Game.Builder.Saving;

/// <summary>The records in which the builder is kept between visits.</summary>
public static class SaveGameService
{
    const string PlayerKey = "PlayerData";

    /// <summary>Somebody has played the builder before, to the end of its first lessons.</summary>
    public static bool HasAnyPreexistingSaveData() => Host.Current.Store.Has(PlayerKey);

    public static SavedPlayerData LoadPlayer() =>
        SafeJson.Read<SavedPlayerData>(PlayerKey, out var player) ? player : new(1, 0);

    public static void SavePlayer(Contexts contexts) =>
        SafeJson.Write(PlayerKey, GetSavedPlayerData(contexts));

    public static SavedPlayerData GetSavedPlayerData(Contexts contexts) =>
        new(contexts.brisquell.playerLevel.Value, contexts.brisquell.playerXp.Value);

    /// <summary>What the buildings on the board are like, for those that stay.</summary>
    public static IdleSaveData GetIdleSaveData(Contexts contexts)
    {
        var record = new IdleSaveData();
        foreach (
            var building in contexts.brisquell.GetGroup(
                BrisquellMatcher
                    .AllOf(BrisquellMatcher.IdleTimer, BrisquellMatcher.BoardPosition)
                    .NoneOf(BrisquellMatcher.UnsavedObject)
            )
        )
            record.IdleObjects.Add(
                new(
                    building.boardPosition.Value,
                    building.idleTimer.Value,
                    building.idleTimer.Level,
                    building.hasWorkerLevel ? building.workerLevel.Value : 0
                )
            );
        return record;
    }

    public static IReadOnlyList<WaterPlatformSaveData> GetPlatforms(Contexts contexts) =>
        SafeJson.Read<WaterPlatformsSaveData>(
            contexts.brisquell.loadedBoard.Value.TileImprovementsKey,
            out var record
        )
            ? record.Platforms
            : [];

    public static void SavePlatforms(Contexts contexts)
    {
        var record = new WaterPlatformsSaveData();
        foreach (var tile in contexts.brisquell.GetGroup(BrisquellMatcher.Platform))
            record.Platforms.Add(new(tile.tilePosition.Value, tile.platform.Value));
        SafeJson.Write(contexts.brisquell.loadedBoard.Value.TileImprovementsKey, record);
    }
}
