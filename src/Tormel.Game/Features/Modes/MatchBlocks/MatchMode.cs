using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.Modes.MatchBlocks;

/// <summary>
/// Blocks fly into a row, next to their own kind. Three of a kind side by side are gone. The row must not get full, and the
/// moves must not run out.
/// </summary>
sealed class MatchMode(Contexts contexts) : GameMode(contexts, "MatchBlocks")
{
    const string LevelType = "MatchBlock";
    const int PerMatch = 3;

    readonly List<GameEntity> row = [];
    readonly Group<GameEntity> moving = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.MatchBlockMoving).NoneOf(GameMatcher.Destroyed)
    );
    IdleHint? hint;
    MatchTray tray = null!;

    static ITormelMatchBlockConfig Config => Configs.TormelMatchBlock;

    static int TileCount => Config.TileCount;

    public override string FailPopup =>
        row.Count >= TileCount
            ? ViewAssets.NameOf<MatchBlockReviveLevelFailPopup>()
            : ViewAssets.NameOf<MatchBlockMovesLevelFailPopup>();

    /// <summary>The row stands below it.</summary>
    public override (float Top, float Bottom)? PileRoom => (270, 1570);

    /// <summary>By the end of the mode the player's count names the next one.</summary>
    protected override (int Level, int Shown) ReportedLevel =>
        (
            Contexts.gameMode.gameModeLoadedLevelId.Value,
            Contexts.gameMode.gameModeLoadedLevelId.Value
        );

    /// <summary>The last move may complete three of a kind.</summary>
    public override bool IsAtWork => moving.Count > 0;

    protected override VideoTutorialData Film => Config.VideoTutorialData;

    protected internal override void OnLevelStart()
    {
        row.Clear();
        tray = new MatchTray(TileCount);
        LevelService.Scope.OnEnd(tray.Remove);
        hint = new(LevelService.Scope, Config.GoldenBlockSpawnTimeDuration, FindHelp);
        var level = Config.BlockArrangementInLevels[Contexts.gameMode.gameModeLoadedLevelId.Value];
        foreach (var (cell, kind) in level.Positions)
            BlockService.FindInPlay(cell)?.ReplaceMatchBlockBlockTypeId(kind);
        Game.ReplaceMatchBlockMovesData(level.MoveCount, 0, level.Positions.Length);
        Contexts.gameMode.ReplaceGameModeRemainingMoves(level.MoveCount);
        Game.isRankUpAllowedInOtherModes = true;
        Contexts.gameMode.ReplaceTotalGameModeIncome(Config.RewardCoinAmount);
        TrackStart(LevelType, ("moves_goal", level.MoveCount));
    }

    protected internal override bool TakeTap(GameEntity block)
    {
        if (block is not { hasMatchBlockBlockTypeId: true, isMatchBlockPicked: false })
            return false;
        Press(block);
        return true;
    }

    /// <summary>The last move is made like any other, though the level is lost with it.</summary>
    void Press(GameEntity block)
    {
        if (Game.isLevelFailed || Game.isLevelComplete)
            return;
        block.wasGoldenMatchBlock = hint!.Block == block;
        hint.Restart();
        var moves = Game.matchBlockMovesData;
        Game.ReplaceMatchBlockMovesData(moves.Goal, moves.Used + 1, moves.Remaining);
        var way = BlockService.GetWorldMoveDirection(block);
        if (!block.wasGoldenMatchBlock && !BlockService.CanLeave(block))
        {
            BlockService.TryMove(block, way, bumpOnFail: true);
            block.ReplaceInvalidMove(way);
        }
        else if (row.Count < TileCount)
            Pick(block);
    }

    /// <summary>It takes its tile at once, and the others make room while it flies.</summary>
    void Pick(GameEntity block)
    {
        // The fuller the row, the higher.
        Sounds.Play(Sound.BlockLeaves, step: row.Count);
        block.isMovedOut = block.isMatchBlockPicked = true;
        row.Insert(FindPlace(block), block);
        Arrange(flying: block);
    }

    /// <summary>Behind its own kind; at the end when none is there, or only on the last tiles.</summary>
    int FindPlace(GameEntity block)
    {
        for (var i = 0; i < Math.Min(row.Count, TileCount - PerMatch); i++)
            if (KindOf(row[i]) == KindOf(block))
            {
                while (i < row.Count && KindOf(row[i]) == KindOf(block))
                    i++;
                return i;
            }
        return row.Count;
    }

    void Arrange(GameEntity? flying = null)
    {
        for (var i = 0; i < row.Count; i++)
        {
            if (ViewOf(row[i]) is not { } view || view.Tile == tray.Tiles[i])
                continue;
            row[i].isMatchBlockMoving = true;
            if (row[i] == flying)
                view.FlyTo(tray.Tiles[i]);
            else
                view.SlideTo(tray.Tiles[i]);
        }
    }

    /// <summary>A block has come to its tile or back to its place.</summary>
    public void Land(List<GameEntity> landed)
    {
        for (var i = 0; i + PerMatch <= row.Count; i++)
        {
            var three = row.GetRange(i, PerMatch);
            if (
                three.TrueForAll(block =>
                    !block.isMatchBlockMoving && KindOf(block) == KindOf(three[0])
                )
            )
            {
                Match(three);
                return;
            }
        }
        if (row.Count < TileCount || moving.Count > 0 || Game.isLevelComplete || Game.isLevelFailed)
            return;
        for (var i = 0; i < row.Count; i++)
            ViewOf(row[i])?.Flash(0.1f * i);
        LevelService.LoseIf(() => row.Count >= TileCount);
    }

    void Match(List<GameEntity> three)
    {
        Sounds.Play(Sound.PairMatch);
        for (var i = 0; i < PerMatch; i++)
        {
            row.Remove(three[i]);
            three[i].isMatchBlockPicked = false;
            ViewOf(three[i])?.Meet(i - 1);
        }
        var moves = Game.matchBlockMovesData;
        Game.ReplaceMatchBlockMovesData(moves.Goal, moves.Used, moves.Remaining - PerMatch);
        Arrange();
    }

    /// <summary>The row was full: all of it goes back to where it was, with the moves.</summary>
    public void EmptyRow()
    {
        var mode = Contexts.gameMode;
        mode.ReplaceGameModeRemainingMoves(mode.gameModeRemainingMoves.Value + row.Count);
        foreach (var block in row)
        {
            block.isMatchBlockPicked = block.isMovedOut = block.wasGoldenMatchBlock = false;
            block.isMatchBlockMoving = true;
            ViewOf(block)?.GoBack();
        }
        row.Clear();
    }

    public void AddMoves() =>
        Contexts.gameMode.ReplaceGameModeRemainingMoves(Config.RetryMoveCount);

    /// <summary>Of a kind that has two in the row, else of any that is there.</summary>
    GameEntity? FindHelp()
    {
        if (row.Count == 0)
            return null;
        var kinds = row.ConvertAll(KindOf);
        var pair = kinds.FindIndex(kind => kinds.IndexOf(kind) < kinds.LastIndexOf(kind));
        var wanted = pair >= 0 ? kinds[pair] : RandomService.Game.Element(kinds);
        return BlockService.BlockGroup.FirstOrDefault(block =>
            block is { hasMatchBlockBlockTypeId: true, isMatchBlockPicked: false }
            && KindOf(block) == wanted
        );
    }

    protected internal override void OnModeEnd(GameModeEndType how)
    {
        Game.isRankUpAllowedInOtherModes = false;
        if (how == GameModeEndType.ForceQuit || !Game.hasMatchBlockMovesData)
            return;
        var moves = Game.matchBlockMovesData;
        TrackEnd(
            LevelType,
            $"{how}".ToLowerInvariant(),
            ("moves_goal", moves.Goal),
            ("moves_used", moves.Used),
            ("moves_left", moves.Remaining)
        );
    }

    static int KindOf(GameEntity block) => block.matchBlockBlockTypeId.Value;

    static MatchBlockView? ViewOf(GameEntity block) =>
        block.hasView ? block.view.Value as MatchBlockView : null;
}
