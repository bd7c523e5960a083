using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Stage;

namespace Tormel.Game.Builder.Boosts;

/// <summary>Everybody who can help. Those at work show how long they stay, those at rest when they are back.</summary>
[ViewAsset("HelpersPopup")]
public sealed class HelpersPopup : SimplePopup
{
    /// <summary>Those that the player can have, or has.</summary>
    public static IEnumerable<Helper> Ready =>
        Helpers.All.Where(static helper =>
            helper is GenericHelper generic
                ? generic.IsVisible
                : helper.IsRunning || helper.IsOpen()
        );

    protected override void Build()
    {
        Add(Kit.Title(Localization.KeyBuilderHelpers));
        foreach (var helper in Ready)
            Add(Row(helper));
        CloseButton();
    }

    UiButton Row(Helper helper)
    {
        var state = new BoundLabel<(float Left, float Away)>(
            () => (MathF.Ceiling(helper.Boost.Remaining), MathF.Ceiling(helper.Rest.Remaining)),
            time =>
                time.Left > 0 ? TimeText.Countdown(TimeSpan.FromSeconds(time.Left))
                : time.Away > 0 ? helper.BackIn
                : helper.IsFree() ? Localization.KeyBuilderStoreFree
                : helper.Text(),
            UiLabelStyle.Small
        )
        {
            Align = TextAlign.Left,
            Wraps = true,
        };
        var words = Kit.Column(Kit.CardTitle(helper.Title), state);
        words.Across = Align.Start;
        words.Spacing = 6;
        var row = Kit.Button(
            () => Choose(helper),
            UiButtonStyle.Light,
            new Toy(helper.Picture, 116),
            words.Growing(),
            Kit.Icon("forward", 44, Tones.Mute)
        );
        return row.Sized(784, 176);
    }

    void Choose(Helper helper)
    {
        Close();
        helper.Offer("manual");
    }

    /// <summary>The way to it, beside the board.</summary>
    public static void AddButton(Contexts contexts) =>
        HudButtons.Add(
            10,
            new("hammer", Localization.KeyBuilderHelpers, () =>
                contexts.brisquell.Open<HelpersPopup>()
            )
            {
                IsVisible = static () => Ready.Any(),
                HasNews = static () => Ready.Any(static helper => helper.IsFree()),
                Status = static () =>
                    Helpers.All.Where(static helper => helper.IsRunning).ToArray()
                        is { Length: > 0 } busy
                        ? TimeText.Countdown(
                            TimeSpan.FromSeconds(busy.Min(static helper => helper.Boost.Remaining))
                        )
                        : Localization.KeyBuilderHelpers,
            }
        );
}
