using System.Text.RegularExpressions;
using Tormel.Engine.Interface.Texts;

namespace Tormel.Tests.Services.Texts;

/// <summary>
/// The room that a text has, in virtual pixels, at the smallest size at which it still looks right there.
/// </summary>
sealed partial record TextPlace(FontWeight Weight, float Size, float Width, int Lines = 1)
{
    static readonly TextPlace dock = new(FontWeight.Bold, 28, 190);
    static readonly TextPlace skinName = new(FontWeight.Bold, 28, 270);
    static readonly TextPlace button = new(FontWeight.Black, 48, 560);
    static readonly TextPlace title = new(FontWeight.Black, 56, 800);
    static readonly TextPlace caption = new(FontWeight.Bold, 34, 700);
    static readonly TextPlace body = new(FontWeight.Bold, 40, 720, Lines: 3);

    /// <summary>The first that fits the key counts.</summary>
    static readonly (string Part, TextPlace Place)[] places =
    [
        ("Tormel.MainMenuButton.", dock),
        ("BottomUi.", dock),
        (".SkinHeader", dock),
        ("Challenge.Screen.Header.", dock),
        ("TormelSkins.", skinName),
        ("Tormel.BattlePass.Skins.", skinName),
        (".NotificationHead", caption),
        ("Builder.Lesson.", body),
        ("Builder.News.", body),
        ("Builder.Delete.Lesson", body),
        ("Builder.World.Done", body),
        ("Builder.Boost.", body),
        ("Builder.Expert.", body),
        ("Builder.Skill.", body),
        ("Unavailable", new(FontWeight.Black, 38, 480)),
        ("Goals.", caption),
        ("SubTitle", body),
        ("Title", title),
        ("Header", title),
        ("Button", button),
        (".Continue", button),
        (".Retry", button),
        (".Revive", button),
        ("Description", body),
        ("Desc", body),
        ("Body", body),
        ("Text", body),
        ("Tutorial", body),
        ("Hint", body),
        ("Subtitle", body),
        ("Copy", body),
        ("OfferPopup.Next", body),
        (".Unlock", body),
        ("Tooltip", body),
        ("Builder.Lesson.", body),
        ("Builder.News.", body),
        ("Builder.Delete.Lesson", body),
        ("DoneLocked", body),
    ];

    public static TextPlace Of(string key)
    {
        foreach (var (part, place) in places)
            if (key.Contains(part, StringComparison.Ordinal))
                return place;
        return caption;
    }

    /// <summary>A value that is filled in counts as three digits.</summary>
    public bool Fits(string text)
    {
        var shown = Placeholder().Replace(text, "000");
        // Words don't fill their lines to the end.
        var room = Lines == 1 ? Width : Width * Lines * 0.85f;
        return Fonts.Get(Weight, Size).MeasureText(shown) <= room;
    }

    [GeneratedRegex(@"\$\{\w+\}")]
    private static partial Regex Placeholder();
}
