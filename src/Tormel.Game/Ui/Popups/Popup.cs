using Tormel.Game.Progression.Wallet;

namespace Tormel.Game.Ui.Popups;

/// <summary>
/// A white card in the middle of the screen. <see cref="Build"/> names what is on it, from top to bottom, and is called
/// at each opening.
/// </summary>
public abstract class Popup : ModalUiPopup
{
    const float FigureRoom = 296;

    readonly List<EntranceRow> entrance = [];

    protected Panel Card { get; private set; } = null!;

    /// <summary>Puts parts on the card with <see cref="Add"/>.</summary>
    protected abstract void Build();

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        foreach (var old in Root.Children.ToArray())
            if (old.Name != "shield")
                old.Destroy();
        entrance.Clear();
        BackButton = null;
        Card = new Panel
        {
            Radius = 72,
            Lip = 16,
            Elevation = 1,
            Padding = new(48, 52, 48, 44),
            Spacing = 28,
            Width = 880,
        };
        Root.Put(Card);
        Build();
    }

    protected override void MoveIn(Timeline motion, bool isResuming)
    {
        base.MoveIn(motion, isResuming);
        if (!isResuming && entrance.Count > 0)
            Entrance.Play(Scope, [.. entrance]).Unscaled = true;
    }

    protected void Add(params ReadOnlySpan<Element> parts) => Card.Put(parts);

    /// <summary>Lets a part come in later than the card.</summary>
    /// <param name="atOnce">It takes presses from its first moment on.</param>
    protected T At<T>(float seconds, T part, bool atOnce = false)
        where T : Element
    {
        entrance.Add(new(seconds, part, Rise: 50, ClickableAtOnce: atOnce));
        return part;
    }

    /// <summary>Somebody or something that stands on the upper edge of the card, in front of turning rays.</summary>
    protected void Figure(string picture, float size = 600)
    {
        Card.AnchoredPosition = new(0, -FigureRoom / 2);
        var top = new Vector2(0.5f, 1);
        Card.Put(
            new LightRays { IsBehind = true }.At(top, y: size * 0.283f),
            new Picture(picture) { SizeDelta = new(size) }.At(top, y: size * 0.283f)
        );
    }

    /// <summary>Confetti flies up behind the card, and a few pieces close to the player's eye.</summary>
    protected void Celebrate()
    {
        var far = new Confetti();
        Root.Put(far, new Confetti(isNear: true));
        far.SetAsFirstSibling();
    }

    /// <summary>What the player owns, over the card: rewards fly there.</summary>
    protected Chip ShowCoins()
    {
        var chip = CoinCounter.Create();
        Root.Put(chip.At(new(0.5f, 1), y: -82));
        return chip;
    }

    /// <summary>A small round button in the corner that closes the popup.</summary>
    protected void CloseButton()
    {
        var button = new UiButton(Kit.Icon("close", 44)) { Style = UiButtonStyle.Light };
        Card.Put(button.Sized(88, 94).At(Vector2.One, -30, -30));
        BackButton = button;
    }
}
