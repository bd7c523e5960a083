using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Trader;

/// <summary>What a trader would like to have, and a button to give it to him.</summary>
sealed class TraderPanel()
    : BoardPanel("trader"),
        IAnyVineAreaRemovedListener,
        IObscuredRemovedListener
{
    /// <summary>Seconds in which the clouds over him part.</summary>
    const double Parting = 1;

    readonly List<Wish> wishes = [];
    readonly UiLabel reward = Kit.Text("", new(40, FontWeight.Black, Tones.Ink));
    Row gift = null!;

    protected override void Build()
    {
        var row = Kit.Row();
        row.Spacing = 24;
        row.Across = Align.Start;
        for (var i = 0; i < Thing.traderRequest.Value.Trades.Count; i++)
        {
            var index = i;
            var wish = new Wish(Thing.traderRequest.Value.Trades[i].ObjectId, () =>
            {
                if (!Thing.hasRequestTraderExchange)
                    Thing.AddRequestTraderExchange(index);
            });
            wishes.Add(wish);
            row.Put(wish);
        }
        gift = Kit.Row(
            Kit.Icon(Contexts.brisquell.loadedBoard.IsEvent ? "fireworks" : "star", 48),
            reward
        );
        gift.Spacing = 12;
        Put(row, gift);
        Scope.Listen<IAnyVineAreaRemovedListener>(this);
        Scope.Listen<IObscuredRemovedListener>(this, Thing);
        if (!Thing.isObscured)
            SpeakUp();
    }

    /// <summary>He says what he wants, unless brambles hold him.</summary>
    void SpeakUp()
    {
        if (
            Thing.hasBoardPosition
            && !GridService.IsBoardPositionVine(Contexts.brisquell, Thing.boardPosition.Value)
        )
            ExpandAndCollapse(OpenSeconds);
    }

    public void OnObscuredRemoved(BrisquellEntity entity) => Scope.After(Parting, SpeakUp);

    /// <summary>He is free of brambles.</summary>
    public void OnAnyVineAreaRemoved(BrisquellEntity entity, Vector2Int value)
    {
        if (Thing.hasBoardPosition && Thing.boardPosition.Value == value)
            ExpandAndCollapse(OpenSeconds);
    }

    protected override void Refresh()
    {
        var worth = TraderService.RewardOf(Contexts, Thing.traderRequest.Value);
        gift.Active = worth > 0;
        reward.LocalizeTextKey = "+" + Kit.Grouped(worth);
        for (var i = 0; i < wishes.Count; i++)
            wishes[i]
                .Show(
                    Thing.traderRequest.Value.Trades[i],
                    GridService.TryGetFurthestEntityWithObjectId(
                        Contexts.brisquell,
                        Thing.traderRequest.Value.Trades[i].ObjectId,
                        Thing.boardPosition.Value,
                        out _
                    )
                );
    }

    sealed class Wish : Column
    {
        readonly ToyMark toy;
        readonly UiLabel amount = Kit.Text(
            "",
            new(36, FontWeight.Black, Tones.Ink),
            TextAlign.Center
        );
        readonly UiButton give;

        public Wish(string objectId, Action handOver)
        {
            Spacing = 8;
            toy = new ToyMark(objectId);
            give = Kit.Button(Localization.KeyBuilderTraderGive, handOver, UiButtonStyle.Mint)
                .Sized(150, 80);
            this.Put(toy, amount, give);
        }

        public void Show(SavedTradeData trade, bool isThere)
        {
            var missing = trade.Amount - trade.Progress;
            toy.IsDone = missing <= 0;
            amount.LocalizeTextKey = missing > 0 ? "x" + Kit.Grouped(missing) : "";
            give.Active = missing > 0;
            give.IsEnabled = isThere;
        }
    }
}
