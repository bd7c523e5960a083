/*
 * Builds a card button from a picture tile and a column of name, progress bar and count. The
 * numbers are taken once, in the constructor, so a new count needs a new card.
 */
namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A group of levels or challenges to open: its picture, its name and how many of them are won.</summary>
public sealed class GroupCard : CardButton
{
    public GroupCard(string name, string picture, int won, int all, Action open)
        : base(new PictureTile(picture, won >= all), Texts(name, won, all).Growing()) =>
        AddClickListener(_ => open());

    static Column Texts(string name, int won, int all)
    {
        // The same test as for the picture tile, so that tile, bar and tick turn green together.
        var isDone = won >= all;
        // The cast keeps the fraction: 3 of 12 gives 0.25, where whole numbers would give 0.
        var bar = new Bar(won / (float)all)
        {
            From = isDone ? (theme, _) => theme.Mint.Top : (theme, _) => theme.Azure.Top,
            To = isDone ? Tones.Mint : Tones.Azure,
        };
        var texts = Kit.Column(
            Kit.Row(
                    Kit.CardTitle(name),
                    Kit.Space(),
                    isDone ? new DoneMark() : Kit.Icon("play", 44, Tones.Mute)
                )
                .High(64),
            Kit.Row(
                bar.High(40).Growing(),
                Kit.Text($"{won} / {all}", UiLabelStyle.Caption, TextAlign.Right).Wide(130)
            )
        );
        texts.Across = Align.Stretch;
        texts.Spacing = 16;
        return texts;
    }
}
