/*
 * Plays the game's modes to a win or a loss by flagging blocks as clicked in the shared entity
 * contexts, without moving a pointer. Begin stores the level, starts the mode and waits until
 * blocks take taps; Win and Lose start nothing themselves, so it has to come first. Both then
 * repeat one move and a few game steps until the contexts report the end. The subclasses supply
 * the moves: GoodMoves ranks blocks for PlayWell, while PlayBadly presses wrong ones, just waits
 * or, where losing isn't possible, plays well.
 */
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Framework.Levels;
using Tormel.Library.Levels;

namespace Tormel.Scenes.Modes;

/// <summary>Plays one of the modes, as well or as badly as asked.</summary>
public abstract class ModePlayer(string modeId)
{
    /// <summary>
    /// These instances are shared, so what a player keeps, such as a random sequence or a found
    /// order, carries over from one use to the next.
    /// </summary>
    public static IReadOnlyList<ModePlayer> All { get; } =
    [
        new LetterPlayer(),
        new ColorPlayer(),
        new PairPlayer(),
        new MatchPlayer(),
        new FirePlayer(),
        new RacePlayer(),
    ];

    public string ModeId { get; } = modeId;

    protected static GameContext World => Contexts.sharedInstance.game;

    protected static IEnumerable<GameEntity> Blocks => BlockService.BlockGroup.GetEntities();

    public virtual bool CanLose => true;

    /// <summary>Blocks to press next, the best first. Each of them brings the level nearer to its end.</summary>
    public abstract IEnumerable<GameEntity> GoodMoves();

    public void PlayWell() => Click(GoodMoves().FirstOrDefault());

    /// <summary>One tap or a few that lose it sooner or later.</summary>
    public abstract void PlayBadly();

    /// <summary>What explains the mode has been seen.</summary>
    public virtual void Learn(IStore store) { }

    /// <summary>The one that comes next, counted from 0.</summary>
    public int Level
    {
        get => SavedLevel.Value;
        set => SavedLevel.Value = value;
    }

    /// <summary>
    /// Looked up anew at each use, so the list of modes must hold ModeId before Level is read or
    /// set.
    /// </summary>
    protected virtual Saved<int> SavedLevel =>
        LevelGameModeModuleService.LevelOf(
            Contexts.sharedInstance.gameMode.gameModesList.Value[ModeId]
        );

    /// <summary>Begins the mode at one of its levels, counted from 0.</summary>
    public void Begin(Player player, int level)
    {
        // Stored before the start, because StartMode is told the mode but not the level.
        Level = level;
        GameModeManagementService.StartMode(ModeId);
        WaitForLevel(player);
    }

    public static void WaitForLevel(Player player)
    {
        player.Step(3);
        player.WaitForLevel();
        // What explains the mode opens a moment after its blocks have come.
        player.Step(10);
        player.WaitForLevel();
    }

    public bool Win(Player player) => Play(player, PlayWell, static () => World.isLevelComplete);

    /// <summary>
    /// A race that runs out of time counts as lost too, though no level has failed.
    /// </summary>
    public bool Lose(Player player) =>
        Play(player, PlayBadly, static () =>
            World.isLevelFailed || Contexts.sharedInstance.gameMode.isPvpLevelTimeOut
        );

    /// <summary>
    /// Gives up after 4000 rounds of two steps each. False therefore means that the awaited end
    /// didn't come, which includes a level that ended the other way.
    /// </summary>
    static bool Play(Player player, Action move, Func<bool> isOver)
    {
        for (var i = 0; i < 4000 && !isOver(); i++)
        {
            // After the end of a level no more moves are made, but the steps go on, so that an end
            // reported later is still noticed.
            if (World is { isLevelComplete: false, isLevelFailed: false })
                move();
            player.Step(2);
        }
        return isOver();
    }

    /// <summary>
    /// Null or a block that can't be pressed is passed over, so a player without a move simply
    /// waits for a round. The flag takes effect in the steps that follow.
    /// </summary>
    protected static void Click(GameEntity? block)
    {
        if (block is { isEnabled: true, isMovedOut: false })
            block.isClickedBlock = true;
    }
}

public sealed class LetterPlayer() : ModePlayer("LetterBlocks")
{
    public override void Learn(IStore store) => store.SetInt("LETTERBLOCKS_TUTORIAL_SEEN", 1);

    /// <summary>
    /// With the word "CAT" and a progress of 1 this is 'A'; at 3, or without a word, it is a space.
    /// </summary>
    static char Sought =>
        World.letterBlocksCurrentWord is var (word, done) && done < word.Length ? word[done] : ' ';

    public override IEnumerable<GameEntity> GoodMoves() => Find(static letter => letter == Sought);

    public override void PlayBadly() =>
        Click(Find(static letter => letter != Sought).FirstOrDefault());

    /// <summary>
    /// The space has to be caught here: every letter differs from it, so PlayBadly would otherwise
    /// press any block between two words.
    /// </summary>
    static IEnumerable<GameEntity> Find(Predicate<char> isWanted) =>
        Sought == ' '
            ? []
            : Blocks.Where(block =>
                !block.isLetterBlockPressed && isWanted(block.letterBlockLetter.Value)
            );
}

public sealed class ColorPlayer() : ModePlayer("ColoredBlocks")
{
    /// <summary>
    /// The fixed seed makes bad play repeat the same choices from run to run.
    /// </summary>
    readonly Random random = new(3);

    protected override Saved<int> SavedLevel { get; } = new("COLOR_MODE_LEVEL_INDEX", 0);

    /// <summary>The wanted block with the fewest others in its way, and those first.</summary>
    public override IEnumerable<GameEntity> GoodMoves()
    {
        // WaitingBlocks speaks of blocks by index, so this array must keep the order in which the
        // records are made.
        var blocks = Blocks.ToArray();
        var waiting = new WaitingBlocks([.. blocks.Select(BlockService.GetRecord)]);
        // A way is all that must leave before a wanted block, then the block itself. One behind
        // two others has length 3 and loses to a free one with length 1.
        var next = Enumerable
            .Range(0, blocks.Length)
            .Where(block => IsWanted(blocks[block]))
            .Select(block => waiting.FindBefore(block).Append(block).ToArray())
            .MinBy(static way => way.Length);
        return next?.Select(block => blocks[block]).Where(BlockService.CanLeave).Take(1) ?? [];
    }

    public override void PlayBadly()
    {
        var held = Blocks.Where(static block => !BlockService.CanLeave(block)).ToArray();
        Click(held[random.Next(held.Length)]);
    }

    static bool IsWanted(GameEntity block) =>
        World.GetEntityWithColorObjective(block.colorModeBlockColor.Value.Color)
            is { colorObjective.Count: > 0 };
}

public sealed class PairPlayer() : ModePlayer("PairMode")
{
    public override void Learn(IStore store)
    {
        store.SetInt("PAIRMODE_PAIRMODEMATCHTUTORIAL_TUTORIAL_SEEN", 1);
        store.SetInt("PAIRMODE_PAIRMODEBOMBTUTORIAL_TUTORIAL_SEEN", 1);
    }

    /// <summary>The fellow of the one that is chosen, else any.</summary>
    public override IEnumerable<GameEntity> GoodMoves()
    {
        // The game remembers the choice, so a pair takes two rounds: the first presses any block,
        // the next finds its picture again.
        var chosen = Left().FirstOrDefault(static block => block.isPairModeSelectedBlock);
        return chosen == null
            ? Left()
            : Left()
                .Where(block =>
                    block != chosen
                    && block.pairImageMaterial.Value == chosen.pairImageMaterial.Value
                );
    }

    /// <summary>Presses another picture than the chosen one has.</summary>
    public static void Mismatch()
    {
        // Needs a chosen block and another picture still in play; First throws without them.
        var chosen = Left().First(static block => block.isPairModeSelectedBlock);
        Click(
            Left().First(block => block.pairImageMaterial.Value != chosen.pairImageMaterial.Value)
        );
    }

    /// <summary>Waiting is enough: the fuse burns.</summary>
    public override void PlayBadly() { }

    static IEnumerable<GameEntity> Left() =>
        Blocks.Where(static block => !block.isPairModeBlockDestroyed);
}

public sealed class MatchPlayer() : ModePlayer("MatchBlocks")
{
    public override void Learn(IStore store) => store.SetInt("MATCHBLOCKS_TUTORIAL_SEEN", 1);

    /// <summary>
    /// Positions in the order of pressing, kept for the level id in orderOf. They are worked out
    /// from the blocks present at the first request, so that should come before any press.
    /// </summary>
    Vector3Int[] order = [];
    int orderOf = -1;

    /// <summary>As long as blocks fly the row may seem full.</summary>
    public override IEnumerable<GameEntity> GoodMoves()
    {
        if (World.GetGroup(GameMatcher.MatchBlockMoving).Count > 0)
            return [];
        var level = Contexts.sharedInstance.gameMode.gameModeLoadedLevelId.Value;
        if (orderOf != level)
            (order, orderOf) = (FindOrder(), level);
        // Positions whose block is gone give nothing and drop out, so the first one left is the
        // next move and no progress is counted.
        return order.Select(BlockService.FindInPlay).OfType<GameEntity>().Take(1);
    }

    /// <summary>Tries ways through the level until one never fills the row.</summary>
    static Vector3Int[] FindOrder()
    {
        var blocks = Blocks.ToArray();
        for (var seed = 0; ; seed++)
            if (TryOrder(blocks, new(seed)) is { } found)
                return [.. found.Select(block => (Vector3Int)blocks[block].orientation.Position)];
    }

    static List<int>? TryOrder(GameEntity[] blocks, Random random)
    {
        var pile = new Pile([.. blocks.Select(BlockService.GetRecord)]);
        var left = Enumerable.Range(0, blocks.Length).ToList();
        // Tiles of each kind lying in the row, 0 to 2; a block's kind is the index.
        var row = new int[Configs.TormelMatchBlock.BlockColors.Length];
        var order = new List<int>();
        while (left.Count > 0)
        {
            // The random part stays below 1, so it mainly decides between kinds with equally many
            // tiles, and kinds nearer to three go first.
            var next = left.Where(pile.CanLeave)
                .MaxBy(block => row[KindOf(blocks[block])] + random.NextSingle());
            pile.Remove(next);
            left.Remove(next);
            order.Add(next);
            var kind = KindOf(blocks[next]);
            // With room for 7 and 6 lying there, a kind with one tile would fill the row and the
            // try fails; a kind with two completes its three and clears them.
            if (row.Sum() + 1 >= Configs.TormelMatchBlock.TileCount && row[kind] < 2)
                return null;
            row[kind] = (row[kind] + 1) % 3;
        }
        return order;
    }

    /// <summary>
    /// Picks the kind least present among the picked blocks, so that threes come together as late
    /// as possible.
    /// </summary>
    public override void PlayBadly() =>
        Click(
            Free()
                .MinBy(static block =>
                    World
                        .GetGroup(GameMatcher.MatchBlockPicked)
                        .Count(other => KindOf(other) == KindOf(block))
                )
        );

    static IEnumerable<GameEntity> Free() =>
        Blocks.Where(static block =>
            block is { hasMatchBlockBlockTypeId: true } && BlockService.CanLeave(block)
        );

    static int KindOf(GameEntity block) => block.matchBlockBlockTypeId.Value;
}

public sealed class FirePlayer() : ModePlayer("Contagious")
{
    public override bool CanLose => false;

    public override void Learn(IStore store) =>
        store.SetInt("CONTAGIOUS_FIREMODETUTORIAL_TUTORIAL_SEEN", 1);

    public override IEnumerable<GameEntity> GoodMoves() => Blocks.Where(BlockService.CanLeave);

    public override void PlayBadly() => PlayWell();
}

public sealed class RacePlayer() : ModePlayer("PvpMode")
{
    /// <summary>
    /// Nothing is pressed until the race's clock runs; until then Play only steps the game.
    /// </summary>
    public override IEnumerable<GameEntity> GoodMoves() =>
        Contexts.sharedInstance.gameMode.isPvpModeTimerActive
            ? Blocks.Where(BlockService.CanLeave)
            : [];

    /// <summary>The others win meanwhile.</summary>
    public override void PlayBadly() { }
}

static class LetterWordParts
{
    /// <summary>
    /// Lets LetterPlayer take the current word apart in a pattern, which also fails quietly when
    /// there is no word.
    /// </summary>
    public static void Deconstruct(
        this LetterBlocksCurrentWordComponent current,
        out string word,
        out int progress
    ) => (word, progress) = (current.Word, current.Progress);
}
