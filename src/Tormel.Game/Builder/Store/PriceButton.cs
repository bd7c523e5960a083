using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;

namespace Tormel.Game.Builder.Store;

/// <summary>A button with what something costs: green, or violet for gems, which are green themselves.</summary>
class PriceButton : UiButton
{
    readonly UiIcon icon;
    readonly UiLabel amount;

    public PriceButton(Action buy)
        : this(buy, new("coin", 56), Kit.Text("", new(44, FontWeight.Black, Tones.Ink))) { }

    PriceButton(Action buy, UiIcon icon, UiLabel amount)
        : base(icon, amount)
    {
        (this.icon, this.amount) = (icon, amount);
        Face.Spacing = 12;
        AddClickListener(_ => buy());
    }

    public void Show(BrisquellCurrencyType currency, BigInteger price) =>
        Show(
            Contexts.sharedInstance.brisquell.GetCurrencyConfig(currency).Icon,
            ConversionUtils.ToAA(price)
        );

    /// <param name="sign">An icon before the text, or none.</param>
    public void Show(string? sign, string text)
    {
        icon.Active = sign != null;
        icon.Sprite = sign ?? "";
        amount.LocalizeTextKey = text;
        Style = sign == "gem" ? UiButtonStyle.Violet : UiButtonStyle.Mint;
    }
}
