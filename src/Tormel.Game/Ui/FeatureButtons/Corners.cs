using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.FeatureButtons;

/// <summary>Two columns of buttons in the upper corners beside the pile.</summary>
public sealed class Corners : Element
{
    readonly Column left = MakeColumn(0);
    readonly Column right = MakeColumn(1);

    public Corners()
        : base("corners")
    {
        AnchorMin = new(0, 1);
        AnchorMax = Pivot = Vector2.One;
        AnchoredPosition = new(0, -284);
        this.Put(left, right);
        CornerButtons.Changed += Refill;
        Refill();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        CornerButtons.Changed -= Refill;
    }

    void Refill()
    {
        foreach (var old in left.Children.Concat(right.Children).ToArray())
            old.Destroy();
        var all = CornerButtons.All.ToArray();
        var shown =
            all.Length <= CornerButtons.Places
                ? all
                : [.. all.Take(CornerButtons.Places - 1), More];
        for (var i = 0; i < shown.Length; i++)
            (i % 2 == 0 ? left : right).Put(new CornerButton(shown[i]));
    }

    static FeatureButton More { get; } =
        new("more", Localization.KeyDockMore, () =>
            Contexts.sharedInstance.game.Open<MoreFeaturesPopup>()
        )
        {
            HasNews = () =>
                CornerButtons.All.Skip(CornerButtons.Places - 1).Any(static f => f.HasNews()),
        };

    static Column MakeColumn(float side) =>
        new Column { Spacing = 28, Along = Align.Start }
            .At(new(side, 1), side == 0 ? 32 : -32)
            .PivotAt(side, 1);
}
