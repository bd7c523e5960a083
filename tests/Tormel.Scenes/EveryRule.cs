using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Game;
using Tormel.Game.Base.Tuning;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Roles;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Offers;
using Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

namespace Tormel.Scenes;

/// <summary>Begins the present level anew with every special rule on it: more at once than players ever meet.</summary>
public static class EveryRule
{
    const int OfEach = 3;
    const int Locked = 2;
    const int Asleep = 4;

    /// <param name="cells">Of the key, the lock and sleeping blocks; without them those near the player that can leave.</param>
    public static void PutOnLevel(Player player, Vector3Int[]? cells = null)
    {
        player.WaitForQuietLevel();
        var layout = LevelService.CurrentLevel;
        Configs.IceBlocks.IceBlocksCountInLevels[layout + 1] = OfEach;
        Configs.SlimeBlocks.SlimeBlocksCountInLevels[layout + 1] = OfEach;
        Configs.RotateBlocks.LevelConfiguration[0][layout + 1] = OfEach;
        cells ??= FindCells(2 + Locked + Asleep);
        if (cells.Length > 2 + Locked)
        {
            Put(
                Configs.TormelKeyLock.LevelData,
                new(layout + 1, new(cells[0], cells[1], cells[2..(2 + Locked)]))
            );
            Put(
                Configs.ColorReactionBlocks.ColorReactionLevelData,
                new(layout + 1, [.. cells.Skip(2 + Locked).Take(Asleep)])
            );
        }
        RemoteConfig
            .GetInstance()
            .Add(
                "every rule",
                $$"""
                {
                    "TrappedCharacters_InitialLevel": {{layout + 1}},
                    "IceBlocks_UnlockLevel": 0,
                    "SlimeBlocks_UnlockLevel": 0,
                    "RotateBlocks_UnlockLevel": 0,
                    "ColorReactionBlocks_UnlockLevel": 0
                }
                """
            );
        ConfigCatalog.Instance.UpdateRemoteConfigs();

        LevelService.StartLevel(layout);
        player.Wait(0.1);
        player.WaitForQuietLevel();
        GoldenBlockService.SpawnGoldenBlock();
        GoldenBlockService.SpawnGoldenBlock();
        new GameModeBlocksCheats().SpawnGameModeBlock();
        player.Wait(2);
    }

    /// <summary>Of blocks near the player that can leave.</summary>
    static Vector3Int[] FindCells(int count)
    {
        var eye = Host.Current.Scene.MainCamera!.Node.Position;
        return
        [
            .. BlockService
                .BlockGroup.Where(static block =>
                    BlockRoles.IsPlain(block) && BlockService.CanLeave(block)
                )
                .OrderBy(block => Vector3.Distance(BlockService.PlaceOf(block), eye))
                .Take(count)
                .Select(static block => (Vector3Int)block.orientation.Position),
        ];
    }

    /// <summary>In the place of another level's entry: tuning is read anew with each start of the game.</summary>
    static void Put<T>(IReadOnlyList<T> entries, T entry) => ((IList<T>)entries)[0] = entry;
}
