/*
 * Opens each preview in a host of its own, in each language given, and lets it run for the seconds
 * it asks for. Look then walks down from each active panel and gathers the elements that stick out
 * sideways. The set is compared as one text, so a failure lists all of them, sorted and without
 * repeats.
 */
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Layouts;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Ui;

/// <summary>Looks through all screens and popups for rows that are wider than the card they stand on.</summary>
public sealed class CardRoomTests
{
    [Theory]
    [InlineData("English")]
    [InlineData("French")]
    public void Nothing_reaches_beyond_the_sides_of_its_card(string language)
    {
        var found = new SortedSet<string>();
        foreach (var preview in AllPreviews.List)
        {
            using var host = GameHost.Start();
            LocalizationService.Instance.Language = language;
            preview.Open(host);
            host.Run(preview.Seconds);
            host.Interface.ForAll<Panel>(panel =>
            {
                if (panel.ActiveInHierarchy)
                    Look(panel, panel, preview.Name, found);
            });
        }
        Assert.Equal("", string.Join("\n", found));
    }

    static void Look(Panel panel, Element group, string preview, SortedSet<string> found)
    {
        var room = panel.ScreenRect;
        foreach (var child in group.Children.OfType<Element>())
        {
            if (!child.Active || child.IgnoresLayout)
                continue;
            var place = child.ScreenRect;
            // One unit of overhang is allowed. In a panel from 100 to 900, a child from 90 to 800
            // is reported as (-10, -100). Only groups that fit are searched further, always
            // against the same panel.
            if (place.MinX < room.MinX - 1 || place.MaxX > room.MaxX + 1)
                found.Add(
                    $"{preview}: {child.Name} ({place.MinX - room.MinX:0}, {place.MaxX - room.MaxX:0})"
                );
            else if (child is Group)
                Look(panel, child, preview, found);
        }
    }
}
