using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Interface.Texts;
using Tormel.Game.Base.Ui.Buttons;

namespace Tormel.Scenes;

/// <summary>What there is to see and to press now.</summary>
public sealed partial class Player
{
    /// <summary>Where the button that reads so can be pressed now. Its text may be given in English.</summary>
    public Vector2? FindButton(string text)
    {
        var spoken = InTheirLanguage(text);
        labels.Clear();
        foreach (var root in Host.Interface.Roots)
            root.CollectInChildren(labels);
        foreach (var label in labels)
        {
            if (label.Text != text && !spoken.Contains(label.Text))
                continue;
            var middle = label.ScreenRect.Center;
            if (Host.Interface.Find(middle) is { } hit && ButtonOf(label)?.Holds(hit) == true)
                return middle;
        }
        return null;
    }

    /// <summary>What hears of a press on the label, once nothing lies over it.</summary>
    static Element? ButtonOf(Element label)
    {
        var element = label;
        while (element != null && element.Get<IPointerClick>() == null)
            element = element.Parent as Element;
        return element;
    }

    /// <summary>A text that can be read on the screen now; nothing when it isn't there.</summary>
    public Label? FindText(string text)
    {
        labels.Clear();
        foreach (var root in Host.Interface.Roots)
            root.CollectInChildren(labels);
        return labels.Find(label =>
            label.Text == text && Host.Screen.Area.Contains(label.ScreenRect.Center)
        );
    }

    /// <summary>Where the button is that an open screen or popup offers first.</summary>
    /// <param name="isWanted">Every button counts without it.</param>
    public Vector2? FindBiggestButton(Predicate<UiButtonBase>? isWanted = null) =>
        FindButtons(isWanted)
            .Select(static button => button.ScreenRect)
            .OrderByDescending(static place => place.Width * place.Height)
            .Select(static place => (Vector2?)place.Center)
            .FirstOrDefault();

    /// <summary>All buttons that can be pressed now.</summary>
    public List<UiButtonBase> FindButtons(Predicate<UiButtonBase>? isWanted = null)
    {
        buttons.Clear();
        foreach (var root in Host.Interface.Roots)
            root.CollectInChildren(buttons);
        return buttons.FindAll(button =>
            isWanted?.Invoke(button) != false
            && button.RespondsToInteraction
            && button.Holds(Host.Interface.Find(button.ScreenRect.Center))
        );
    }

    List<GameEntity> BlocksInPlay()
    {
        blocks.Clear();
        foreach (var block in World.GetGroup(GameMatcher.BlockType))
            if (block is { isMovedOut: false, isDestroyed: false, hasView: true, hasMove: false })
                blocks.Add(block);
        return blocks;
    }
}
