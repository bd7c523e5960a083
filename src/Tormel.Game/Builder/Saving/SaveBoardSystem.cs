using Tormel.Game.Builder.Vines;

namespace Tormel.Game.Builder.Saving;

/// <summary>
/// Writes the board and the player's level. What is on its way to another thing is written as if it had arrived: closing the
/// game in between gains nobody anything.
/// </summary>
public sealed class SaveBoardSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.BoardPosition.Added(),
        BrisquellMatcher.StackSize.Added(),
        BrisquellMatcher.UnsavedObject.AddedOrRemoved(),
        BrisquellMatcher.LockedArea.Removed(),
        BrisquellMatcher.ObjectId.Removed(),
        BrisquellMatcher.SaveSystemEnabled.Added(),
        BrisquellMatcher.IapCrate.Removed(),
        BrisquellMatcher.PremiumCrate.Removed(),
        BrisquellMatcher.PlayerXp.Added(),
        BrisquellMatcher.PlayerLevel.Added()
    )
{
    readonly Group<BrisquellEntity> objects = contexts.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(
                BrisquellMatcher.ObjectId,
                BrisquellMatcher.BoardPosition,
                BrisquellMatcher.StackSize
            )
            .NoneOf(BrisquellMatcher.UnsavedObject, BrisquellMatcher.Destroyed)
    );
    readonly Group<BrisquellEntity> lockedAreas = contexts.brisquell.GetGroup(
        BrisquellMatcher.AllOf(BrisquellMatcher.LockedArea).NoneOf(BrisquellMatcher.Destroyed)
    );
    readonly Group<BrisquellEntity> vines = contexts.brisquell.GetGroup(
        BrisquellMatcher.AllOf(BrisquellMatcher.VineArea).NoneOf(BrisquellMatcher.Destroyed)
    );

    protected override void Trigger()
    {
        if (!contexts.brisquell.isSaveSystemEnabled || !contexts.brisquell.hasLoadedBoard)
            return;
        SafeJson.Write(contexts.brisquell.loadedBoard.Value.SaveKey, GetSavedBoardMapData());
        SaveGameService.SavePlayer(contexts);
    }

    SavedBoardMapData GetSavedBoardMapData()
    {
        var board = new SavedBoardMapData();
        foreach (var thing in objects)
        {
            var cell = thing.boardPosition.Value;
            board.BoardObjects.Add(
                new(
                    thing.objectId.Value,
                    cell,
                    thing.stackSize.Value,
                    thing.hasLootIndex ? thing.lootIndex.Value : 0,
                    thing.hasLootData ? thing.lootData.Value : null
                )
            );
            if (thing.hasIapCrate)
                board.IapCrates.Add(new(cell, thing.iapCrate.ExpirationTime));
            else if (thing.hasPremiumCrate)
                board.RvCrates.Add(new(cell, thing.premiumCrate.ExpirationTime));
        }
        foreach (var area in lockedAreas)
        {
            var cells = area.lockedArea.Value;
            board.LockedAreas.Add(
                new(
                    area.lockedArea.Level,
                    new(cells.X, cells.Y),
                    new(cells.Width, cells.Height),
                    area.visualAsset.Value
                )
            );
        }
        foreach (var vine in vines)
            board.VineAreas.Add(
                new(
                    VineService.GetVineAreaAssetPath(contexts, vine.vineArea.Value),
                    vine.vineArea.Value,
                    vine.vineArea.InitialHit,
                    vine.vineArea.Hit
                )
            );
        return board;
    }
}
