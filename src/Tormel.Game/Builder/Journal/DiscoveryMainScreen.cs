using Tormel.Game.Builder.Links;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Builder.Journal;

/// <summary>Everything there is to make, family by family. What was never made is a shadow.</summary>
[ViewAsset(Asset)]
public sealed class DiscoveryMainScreen : FullScreen
{
    public const string Asset = "DiscoveryMainScreen";

    protected override string Title => Localization.KeyBrisquellDiscoveryMenuTitle;

    protected override void Build()
    {
        var known = Contexts.brisquell.discoveredObjects.Value;
        var entity = this.BuilderEntity();
        var wanted = entity.hasVisualAsset ? entity.visualAsset.Value : "";
        Element? first = null;
        foreach (var chain in Configs.BrisquellBoardObject.DisplayedMergeChains)
        {
            var card = MakeCard(chain, known);
            Add(card);
            if (chain.Type == wanted)
                first = card;
        }
        if (first != null)
            Scope.After(0, () => ScrollTo(first), unscaled: true);
    }

    void ScrollTo(Element card) =>
        Scroll.ScrollTo(List.ScreenRect.MaxY - card.ScreenRect.MaxY - 30, seconds: 0.4f);

    Panel MakeCard(DisplayedMergeChainConfig chain, HashSet<string> known)
    {
        var found = chain.ObjectIds.Count(known.Contains);
        var grid = new Grid(Math.Min(4, chain.ObjectIds.Count)) { Spacing = 24, RowSpacing = 24 };
        foreach (var id in chain.ObjectIds)
            if (Contexts.brisquell.configMap.BoardObjectConfigs.TryGetValue(id, out var thing))
                grid.Put(new JournalCell(thing, known.Contains(id)));
        return Kit.Card(Kit.Progress(chain.DisplayName, found, chain.ObjectIds.Count), grid);
    }
}
