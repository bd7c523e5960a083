using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Levels.Categories;

/// <summary>A group of levels with how many of them are won.</summary>
public sealed class LevelGroupCard : UiButton
{
    static readonly Color light = Color.Hex(0xDCEBFF);
    static readonly Color dark = Color.Hex(0xB3D2FF);

    public LevelGroupCard(LevelGroup group, Action open)
        : base(Picture(group), Texts(group).Growing())
    {
        Style = UiButtonStyle.Light;
        Radius = 52;
        Inset = 22;
        Height = 200;
        Face.Spacing = 26;
        Face.Padding = new(0, 0, 20, 0);
        AddClickListener(_ => open());
    }

    public static string NameOf(LevelGroup group) =>
        Localization.Current.LevelCategoriesGroup($"{group.First + 1}", $"{group.End}");

    static PictureTile Picture(LevelGroup group) =>
        new($"pile-{group.First / 10 % 5 + 1}", light, dark);

    static Column Texts(LevelGroup group)
    {
        var bar = new Bar(group.Done / (float)group.Count)
        {
            From = group.IsDone ? (theme, _) => theme.Mint.Top : (theme, _) => theme.Azure.Top,
            To = group.IsDone ? Tones.Mint : Tones.Azure,
        };
        var texts = Column(
            Row(
                CardTitle(NameOf(group)),
                Space(),
                Icon(group.IsDone ? "check" : "play", 44, group.IsDone ? Tones.Mint : Tones.Mute)
            ),
            Row(bar.High(40).Growing(), Caption($"{group.Done} / {group.Count}"))
        );
        texts.Across = Align.Stretch;
        return texts;
    }
}
