using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.MainTrack.Reports;
using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.SpecialBlocks;

/// <summary>
/// A rule that is put on some blocks of certain main-track levels. It is placed when such a level begins, saved with every
/// change, and comes back with a level that goes on. Its film explains it the first time.
/// </summary>
/// <typeparam name="TItem">What is saved of one of them: a record with its cell.</typeparam>
abstract class PlacedRule<TItem> : Feature
{
    /// <summary>Longer than anything that frees a block by itself.</summary>
    const float Patience = 0.7f;

    readonly string id;
    readonly LevelRecord<SavedItems> saved;

    /// <param name="id">Its name in the event log.</param>
    /// <param name="order">Its place there, as <see cref="BlockerKinds"/> says.</param>
    /// <param name="begins">When it is placed, if not with the level's first step.</param>
    protected PlacedRule(
        Contexts contexts,
        string id,
        int order,
        string savedKey,
        Trigger<GameEntity>? begins = null
    )
    {
        this.id = id;
        Game = contexts.game;
        saved = new(savedKey);
        Add(
            new AtStart(() =>
            {
                BlockerKinds.Add(order, new(id, () => IsOn, CountOn, () => Items.Count()));
                LevelService.WentOn += SaveAgain;
            })
        );
        Add(new ExplainRuleSystem(() => Film, () => Items.Any()));
        Add(Game.On(begins ?? GameMatcher.StartLevel.Added(), _ => Begin()));
        Add(Game.On(GameMatcher.MovedOut.Added(), _ => WatchOver()));
    }

    protected GameContext Game { get; }

    /// <summary>The present level, counted from 0. It goes on counting when layouts return.</summary>
    protected int Level => Game.currentLevelMetaData.Level;

    protected abstract bool IsOn { get; }

    protected virtual VideoTutorialData? Film => null;

    /// <summary>All that are on the level now.</summary>
    protected abstract IEnumerable<TItem> Items { get; }

    /// <summary>How many come on a layout.</summary>
    protected abstract int CountOn(int layout);

    /// <summary>Chooses blocks for them, so that the level can still be won. Fewer may find a place.</summary>
    protected abstract void Place(int count);

    protected abstract void Restore(TItem item);

    /// <summary>Takes up those that the layout itself brings; true when there are any.</summary>
    protected virtual bool TakeUp() => false;

    /// <summary>Frees blocks that nothing else can free any more.</summary>
    protected abstract void LetGo();

    protected void Save()
    {
        if (!Game.isLevelComplete && !Game.isLevelFailed)
            saved.Write(Level, new([.. Items]));
    }

    void SaveAgain()
    {
        if (LevelService.IsMainTrack && IsOn && CountOn(LevelService.CurrentLevel) > 0)
            Save();
    }

    void Begin()
    {
        if (!LevelService.IsMainTrack || Items.Any())
            return;
        var count = IsOn ? CountOn(LevelService.CurrentLevel) : 0;
        if (count > 0 && saved.Read(Level, out var last) && last.BlocksData != null)
        {
            foreach (var item in last.BlocksData)
                if (item != null)
                    Restore(item);
            TakeUp();
        }
        else if (!TakeUp() && count > 0)
            Place(count);
        if (count > 0)
            Save();
        WatchOver();
    }

    /// <summary>A tool can take out the very block that would have freed another, and be the last thing before the game ends.</summary>
    void WatchOver()
    {
        if (Items.Any())
            LevelService.Scope.After(Patience, LetGoIfStuck, id);
    }

    void LetGoIfStuck()
    {
        if (Items.Any() && BlockService.IsStuck)
            LetGo();
    }

    /// <summary>What a table by the number of the level says for a layout.</summary>
    protected static int EntryFor(int layout, Dictionary<int, int> counts) =>
        counts.GetValueOrDefault(layout + 1);

    sealed record SavedItems(TItem[] BlocksData);
}
