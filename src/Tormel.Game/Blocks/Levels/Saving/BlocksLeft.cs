using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Levels.Saving;

/// <summary>
/// Which blocks are left, to be saved. A tap costs what it changes: blocks that have left are crossed out, and the list is
/// written anew only when others have come or moved.
/// </summary>
sealed class BlocksLeft(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, inPlay.AddedOrRemoved()),
        ITearDownSystem
{
    static readonly Matcher<GameEntity> inPlay = GameMatcher
        .AllOf(GameMatcher.BlockType, GameMatcher.Orientation)
        .NoneOf(GameMatcher.MovedOut);

    static BlocksLeft? current;

    readonly Group<GameEntity> blocks = contexts.game.GetGroup(inPlay);
    readonly Dictionary<GameEntity, int> places = [];

    /// <summary>Never changed once it is handed out: it may be written to the disk meanwhile.</summary>
    BlockData[] all = [];
    ulong[] gone = [];
    int left;
    bool isOld = true;

    static BlocksLeft() => Statics.OnReset(static () => current = null);

    /// <summary>Begins to follow the game's blocks.</summary>
    public static BlocksLeft Follow(Contexts contexts) => current = new(contexts);

    /// <summary>How many there are.</summary>
    public static int Count => Contexts.sharedInstance.game.GetGroup(inPlay).Count;

    /// <summary>Notes those that there are now; the list is put together when somebody needs it.</summary>
    public static Func<BlockData[]> Take()
    {
        if (current is { } followed)
            return followed.TakeNow();
        BlockData[] found =
        [
            .. Contexts.sharedInstance.game.GetGroup(inPlay).Select(BlockService.GetRecord),
        ];
        return () => found;
    }

    /// <summary>From then on nobody tells it of changes.</summary>
    public void TearDown() => current = null;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var block in entities)
        {
            if (isOld)
                return;
            var isLeft = blocks.Contains(block);
            if (!places.TryGetValue(block, out var place))
                isOld = isLeft;
            else if (isLeft)
                isOld = IsGone(gone, place) || all[place] != BlockService.GetRecord(block);
            else if (!IsGone(gone, place))
            {
                gone[place / 64] |= 1UL << place;
                left--;
            }
        }
    }

    Func<BlockData[]> TakeNow()
    {
        Execute();
        if (isOld || left != blocks.Count)
            Write();
        var (noted, crossedOut, count) = (all, gone.ToArray(), left);
        return () =>
        {
            var list = new List<BlockData>(count);
            for (var i = 0; i < noted.Length; i++)
                if (!IsGone(crossedOut, i))
                    list.Add(noted[i]);
            return [.. list];
        };
    }

    void Write()
    {
        isOld = false;
        left = blocks.Count;
        all = new BlockData[left];
        gone = new ulong[(left + 63) / 64];
        places.Clear();
        foreach (var block in blocks)
        {
            all[places.Count] = BlockService.GetRecord(block);
            places.Add(block, places.Count);
        }
    }

    static bool IsGone(ulong[] gone, int place) => (gone[place / 64] >> place & 1) != 0;
}
