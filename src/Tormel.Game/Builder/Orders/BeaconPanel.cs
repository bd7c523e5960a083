using Tormel.Game.Builder.Camps;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Worlds;

namespace Tormel.Game.Builder.Orders;

/// <summary>What the wonder asks for, and the way on once everything is there.</summary>
sealed class BeaconPanel() : BoardPanel("wonder"), IAnyBeaconOrderListener
{
    readonly List<ToyMark> wanted = [];
    readonly UiLabel words = Kit.Text(
        Localization.KeyBuilderWonderWants,
        UiLabelStyle.Small,
        TextAlign.Center
    );
    UiButton goOn = null!;
    int found;

    protected override float Elevation => 1.35f;

    protected override float OpenSeconds => 10;

    IReadOnlyList<string> Wanted => Contexts.brisquell.loadedBoard.Value.Quest!.Order;

    protected override void Build()
    {
        Scope.Listen<IAnyBeaconOrderListener>(this);
        found = Order?.beaconOrder.CompletedIds.Count ?? 0;
        var row = Kit.Row();
        row.Spacing = 8;
        // Towers and roofs are higher than their place.
        row.Padding = new(0, 24, 0, 0);
        foreach (var id in Wanted)
        {
            var mark = new ToyMark(id);
            wanted.Add(mark);
            row.Put(mark);
        }
        goOn = Kit.Button(
                WorldUnlocks.IsLastIsland(Contexts)
                    ? Localization.KeyBuilderCheerWonder
                    : Localization.KeyBuilderWonderNext,
                GoOn,
                UiButtonStyle.Sun
            )
            .Sized(480, 124);
        Put(words, row, goOn);
    }

    BrisquellEntity? Order =>
        Contexts.brisquell.hasLoadedBoard
            ? BeaconOrderService.GetBeaconOrderForCurrentBoard(Contexts.brisquell)
            : null;

    void GoOn()
    {
        if (Order is not { beaconOrder.Status: OrderStatus.Completed } order)
            return;
        order.ReplaceBeaconOrder(
            order.beaconOrder.SaveKey,
            OrderStatus.Collected,
            order.beaconOrder.CompletedIds
        );
        Collapse();
        // Elsewhere the applause is for the way on, and the camp comes with it.
        if (!WorldUnlocks.IsLastIsland(Contexts))
            return;
        UncoverBeaconSystem.Celebrate(Contexts);
        CampService.TryCreateCampObject(
            Contexts,
            Contexts.brisquell.loadedBoard.Value,
            unlock: true
        );
    }

    protected override void Refresh()
    {
        if (Order is not { } order)
            return;
        goOn.Active = order.beaconOrder.Status == OrderStatus.Completed;
        words.Active = !goOn.Active;
        List<string> there = [.. order.beaconOrder.CompletedIds];
        for (var i = 0; i < wanted.Count; i++)
            wanted[i].IsDone = there.Remove(Wanted[i]);
    }

    public override void OnActivatedBoardObject(BrisquellEntity entity)
    {
        if (Order?.beaconOrder.Status is OrderStatus.Active or OrderStatus.Completed)
            base.OnActivatedBoardObject(entity);
    }

    public void OnAnyBeaconOrder(
        BrisquellEntity entity,
        string saveKey,
        OrderStatus status,
        List<string> completedIds
    )
    {
        if (entity != Order)
            return;
        var isNew = completedIds.Count != found;
        found = completedIds.Count;
        // It speaks up when the first thing is there, and when all are.
        if (isNew && (found == 1 || status == OrderStatus.Completed))
            ExpandAndCollapse(OpenSeconds);
        else if (IsExpanded)
            Refresh();
        if (status == OrderStatus.Completed)
            BoardStation.Prepare(Contexts);
    }
}
