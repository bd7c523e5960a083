using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Journal;

/// <summary>Everything there is to make, a page for each family. What was never made is a shadow.</summary>
[ViewAsset("DiscoveryMainScreen")]
public sealed class DiscoveryMainScreen : FullScreen
{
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
        // Else the first one on which there is something to see.
        var first = chains
            .ToList()
            .FindIndex(chain =>
                wanted.Length > 0 ? chain.Type == wanted : chain.ObjectIds.Any(known.Contains)
            );
        var pager = Pages([
            .. chains.Select(chain => ("", chain.DisplayName, PageOf(chain, known))),
        ]);
        // The pages have their width only after this step.
        Scope.After(
            0,
            () =>
            {
                pager.TurnTo(Math.Max(0, first), 0);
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
