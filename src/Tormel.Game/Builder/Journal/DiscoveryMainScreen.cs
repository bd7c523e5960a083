using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Journal;

/// <summary>Everything there is to make, a page for each family. What was never made is a shadow.</summary>
[ViewAsset("DiscoveryMainScreen")]
public sealed class DiscoveryMainScreen : FullScreen
{
    /// <summary>The family of the wonders: nothing to see on the first day.</summary>
    const string Wonders = "beacon";

    readonly Group<BrisquellEntity> seen = Contexts.sharedInstance.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(BrisquellMatcher.ObjectId, BrisquellMatcher.BoardPosition)
            .NoneOf(BrisquellMatcher.Obscured, BrisquellMatcher.Dupe, BrisquellMatcher.Destroyed)
    );

    protected override string Title => Localization.KeyBrisquellDiscoveryMenuTitle;

    protected override void Build()
    {
        // What stands there from the first second has been seen, although the player hasn't made it yet.
        HashSet<string> known = [.. Contexts.brisquell.discoveredObjects.Value];
        foreach (var thing in seen)
            known.Add(thing.objectId.Value);
        var entity = this.BuilderEntity();
        var wanted = entity.hasVisualAsset ? entity.visualAsset.Value : "";
        var chains = Configs.BrisquellBoardObject.DisplayedMergeChains;
        var first = 0;
        for (var i = 0; i < chains.Count; i++)
            if (chains[i].Type == wanted)
                first = i;
            else if (chains[i].Type == Wonders && !chains[i].ObjectIds.Any(known.Contains))
                first = 1;
        var pager = Pages([
            .. chains.Select(chain => ("", chain.DisplayName, PageOf(chain, known))),
        ]);
        // The pages have their width only after this step.
        Scope.After(
            0,
            () =>
            {
                pager.TurnTo(first, 0);
                pager.Turned += static _ =>
                    Sounds.Play(Configs.BrisquellEffects.DiscoveryJournalObjectSelectAudio);
            },
            unscaled: true
        );
    }

    Column PageOf(DisplayedMergeChainConfig chain, HashSet<string> known)
    {
        var things = chain
            .ObjectIds.Where(Contexts.brisquell.configMap.BoardObjectConfigs.ContainsKey)
            .Select(id => Contexts.brisquell.configMap.BoardObjectConfigs[id])
            .ToArray();
        var found = things.Count(thing => known.Contains(thing.Id));
        var page = new Column();
        page.Put(
            Kit.Card(
                Kit.Progress(chain.DisplayName, found, things.Length),
                new ChainPath(things, known)
            )
        );
        return page;
    }
}
