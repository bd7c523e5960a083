using Tormel.Game.Blocks.Levels.Building;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Records;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.Framework.Levels;

/// <summary>The levels of the running mode: which one it is, how it is built, and what is saved of it.</summary>
public static class LevelGameModeModuleService
{
    static Contexts Contexts => Contexts.sharedInstance;
    static GameModeContext Mode => Contexts.gameMode;

    /// <summary>The mode's level as it counts them, from 0.</summary>
    public static int CurrentLevel => Mode.gameModeCurrentLevel.Value;

    /// <summary>The running mode's levels; nothing when there are none.</summary>
    public static LevelModuleConfig? Config =>
        Mode is { hasActiveMode: true, hasLevelModuleConfig: true }
            ? Mode.levelModuleConfig.Value
            : null;

    internal static bool CountsLevels => Config is { LevelsAreSelectedRandomly: false };

    /// <summary>The level that a mode stands at, also while it isn't played.</summary>
    public static Saved<int> LevelOf(GameModeConfig mode) => LevelOf(mode.ModeId);

    static Saved<int> LevelOf(string modeId) => new(modeId + "_CurrentLevel", 0);

    static PerLevel<string> MetaData => new($"{Mode.activeMode.Value}_LevelMetaData_", "");

    static string StateKey => $"{Mode.activeMode.Value}_LevelStateSave.Level_{CurrentLevel}";

    static Saved<int> MovesLeft =>
        new($"{Mode.activeMode.Value}_LevelStateSave.Level.RemainingMoves_{CurrentLevel}", -1);

    static bool SavesMoves =>
        CountsLevels && Config is { SaveLevelState: true, UseMoveCount: true };

    /// <summary>Puts the mode's present level up, as it was left if it may go on.</summary>
    public static void LoadCurrentLevel()
    {
        if (Config is not { LevelSet: { } levels } module)
        {
            Log.Error($"The mode {Mode.activeMode.Value} has no levels.");
            return;
        }
        var id = module.LevelsAreSelectedRandomly
            ? RandomService.Game.Int(levels.LevelCount)
            : ConvertLevelIndex(module, CurrentLevel);
        Mode.ReplaceGameModeLoadedLevelId(id);
        // The main track's attempt must not take up what happens here.
        if (module.LevelsAreSelectedRandomly)
            Contexts.game.ReplaceCurrentLevelMetaData(id, Mode.activeMode.Value, new());
        var path = levels.GetLevelName(id);
        var layout = LevelLibrary.Load(path)
            ?? throw new ContentException(LevelLibrary.FileOf(path), "this file is missing.");
        var left = module.SaveLevelState ? LoadState() : null;
        if (left == null)
            Mode.ReplaceGameModeLoadedLevelIndex(id);
        Build(left ?? layout.Blocks, layout.Blocks.Length);
    }

    /// <summary>Puts these blocks up, for modes that know their levels themselves.</summary>
    /// <param name="all">How many the level began with, if some have left.</param>
    public static void Build(BlockData[] blocks, int? all = null)
    {
        Contexts.game.ReplaceCurrentLevelMaximumNumberOfBlocks(all ?? blocks.Length);
        LevelService.Build(() =>
            BlockFactory.CreateLevel(
                Contexts,
                blocks,
                Config?.BlockViewOverride ?? BlockFactory.DefaultAsset
            )
        );
        if (Config is { } module)
            HandOverBlocks(module);
    }

    /// <summary>After the last level the later ones return, shuffled in the same way for everybody.</summary>
    public static int ConvertLevelIndex(LevelModuleConfig module, int level)
    {
        var count = module.LevelSet!.LevelCount;
        if (level < count)
            return level;
        var first = Math.Clamp(module.ShuffleLevelsFromLevel, 0, count - 1);
        var (pass, position) = Math.DivRem(level - count, count - first);
        return new RepeatOrder().Layout(
            pass + 1,
            position,
            first,
            count - first,
            module.ShuffleGroups
        );
    }

    static void HandOverBlocks(LevelModuleConfig module)
    {
        foreach (var block in BlockService.BlockGroup.GetEntities())
        {
            if (!module.BlocksHaveMoveDirections && block.hasMoveDirection)
                block.RemoveMoveDirection();
            if (module.BlocksHaveCustomMoveFunction)
                block.hasCustomMoveFunction = true;
        }
    }

    internal static void LoadLevelNumber()
    {
        if (CountsLevels)
            Mode.ReplaceGameModeCurrentLevel(LevelOf(Mode.activeMode.Value).Value);
    }

    /// <summary>In the step in which its coins are owed: whoever loses the power then has both or neither.</summary>
    internal static void CountWin()
    {
        if (!CountsLevels || !Mode.hasGameModeCurrentLevel)
            return;
        SaveLevelNumber(CurrentLevel + 1);
        Mode.ReplaceGameModeCurrentLevel(CurrentLevel + 1);
    }

    internal static void SaveLevelNumber(int level) => LevelOf(Mode.activeMode.Value).Value = level;

    internal static void LoadMetaData() =>
        Contexts.game.ReplaceCurrentLevelMetaData(
            CurrentLevel,
            Mode.activeMode.Value,
            SafeJson.TryParse(MetaData[CurrentLevel], out SavedAttempt? saved) && saved.Data != null
                ? saved.Data
                : new()
        );

    internal static void SaveMetaData(CurrentLevelMetaData attempt) =>
        MetaData[attempt.Level] = SafeJson.ToText(
            new SavedAttempt
            {
                Level = attempt.Level,
                Type = attempt.Type,
                Data = attempt.Data,
            }
        );

    internal static void SaveState()
    {
        var blocks = BlockService.BlockGroup.GetEntities();
        // A level with one block left is as good as over.
        if (blocks.Length > 1)
            SafeJson.Write(
                StateKey,
                new GameModeLevelStateSave([.. blocks.Select(BlockService.GetRecord)])
            );
    }

    internal static void SaveMoves()
    {
        if (SavesMoves)
            MovesLeft.Value = Mode.gameModeRemainingMoves.Value;
    }

    /// <summary>A level that goes on has the moves that were left, not those that it begins with.</summary>
    internal static void LoadMoves()
    {
        if (SavesMoves && MovesLeft.Value is > 0 and var moves)
            Mode.ReplaceGameModeRemainingMoves(moves);
    }

    internal static void ForgetState()
    {
        if (Config is not { SaveLevelState: true } || !Mode.hasGameModeCurrentLevel)
            return;
        Host.Current.Store.Delete(StateKey);
        MovesLeft.Delete();
    }

    static BlockData[]? LoadState()
    {
        if (!SafeJson.Read(StateKey, out GameModeLevelStateSave? state))
            return null;
        if (LevelCheck.FindFault(state.RemainingBlocks ?? []) is not { } fault)
            return state.RemainingBlocks;
        Log.Error($"Error loading level {CurrentLevel}: {fault}");
        ForgetState();
        return null;
    }
}
