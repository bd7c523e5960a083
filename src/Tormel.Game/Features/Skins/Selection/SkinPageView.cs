using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Collection;

namespace Tormel.Game.Features.Skins.Selection;

/// <summary>One page of the skin screen: all skins of a type, by the way in which they are won.</summary>
sealed class SkinPageView
{
    const int Columns = 3;
    const float Gap = 26;

    readonly Scope scope;

    public SkinPage Data { get; }

    /// <summary>In the order in which they stand there.</summary>
    public List<SkinSelectionBase> Cells { get; } = [];

    public Column Content { get; } = new();

    /// <summary>What the page is scrolled in.</summary>
    public ScrollView Scroll => (ScrollView)Content.Parent!;

    public int Price => SkinShop.PriceOf(Data.Type);

    public SkinPageView(Scope scope, SkinPage data)
    {
        (this.scope, Data) = (scope, data);
        var skins = Configs.TormelSkins.GetSkins();
        var byPage = skins.FindAll(skin => skin.UnlockType == SkinUnlockType.Instagram);
        foreach (var way in data.Skins)
            if (way != SkinUnlockType.Instagram && SkinSections.IsOpen(way, data.Type))
            {
                var here = skins.FindAll(skin => skin.Type == data.Type && skin.UnlockType == way);
                // The thank-you for a visit to the game's page stands behind the first skin that is won by level.
                if (way == SkinUnlockType.Level && here.Count > 0)
                    here.InsertRange(1, byPage.Take(1));
                Show(way, [.. here.OrderBy(static skin => skin.DisplayOrder)]);
            }
    }

    public bool Has(SkinUnlockType way) =>
        Cells.Exists(cell => cell.Skin.skinUnlockType.Value == way);

    /// <summary>What can still be won in this way, the next one first.</summary>
    public SkinSelectionBase[] Locked(SkinUnlockType way) =>
        [
            .. SkinService
                .GetLockedSkins(Cells.Select(static cell => cell.Skin.skinId.Value), way)
                .Select(skin => Cells.Find(cell => cell.Skin.skinId.Value == skin.Id)!),
        ];

    void Show(SkinUnlockType way, SkinData[] skins)
    {
        var grid = new Grid(Columns) { Spacing = Gap, RowSpacing = Gap + 10 };
        foreach (var data in skins)
            if (Contexts.sharedInstance.game.GetEntityWithSkinId(data.Id) is { } skin)
            {
                var cell = SkinSelections.Make(scope, skin);
                Cells.Add(cell);
                grid.Put(cell);
            }
        if (grid.Children.Count == 0)
            return;
        if (SkinSections.HeadingOf(way) is { } heading)
            Content.Put(Kit.CardTitle(heading));
        Content.Put(grid);
    }
}
