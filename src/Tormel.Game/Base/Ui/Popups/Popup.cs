namespace Tormel.Game.Base.Ui.Popups;

/// <summary>
/// A white card in the middle of the screen. <see cref="Build"/> names what is on it, from top to bottom, and is called
/// at each opening.
/// </summary>
public abstract class Popup : ModalUiPopup
{
    const float FigureRoom = 296;

    // Figure and title come in with the card, so that nobody sees an empty one.
    const float FigureTime = 0.05f;
    const float LightTime = 0.3f;
    protected const float TitleTime = 0.1f;
    protected const float SublineTime = 0.2f;

    PopupEntrance entrance = null!;
    readonly List<Chip> counters = [];
    StandingFigure? figure;
    bool hasEntered;

    protected Panel Card { get; private set; } = null!;

    /// <summary>A button that the back key presses as soon as it can be pressed. Without one the key does nothing.</summary>
    protected UiButton? WayBack { get; set; }

    public override bool NeedsAnswer => BackButton == null;

    public override UiButtonBase? PlainAnswer => BackButton ?? WayBack;

    protected sealed override Action? WithoutGoingBack =>
        () => Host.Current.Interface.Focus.Press(WayBack);

    /// <summary>Puts parts on the card with <see cref="Add"/>.</summary>
    protected abstract void Build();

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        foreach (var old in Root.Children.ToArray())
            if (old.Name != "shield")
                old.Destroy();
        BackButton = WayBack = null;
        counters.Clear();
        hasEntered = false;
        Card = Kit.PopupCard();
        Root.Put(Card);
        entrance = new(Card);
        figure = null;
        Build();
        Card.Add(new CardFit(Card, figure, () => counters.Count > 0));
    }

    protected override void MoveIn(Timeline motion, bool isResuming)
    {
        base.MoveIn(motion, isResuming);
        // One that was covered from its first moment on enters when it is uncovered.
        if (hasEntered)
            return;
        hasEntered = true;
        entrance.Play(Scope);
    }

    /// <summary>What is still to come flies to the counters that stay.</summary>
    protected override void RemoveListeners()
    {
        base.RemoveListeners();
        SwitchCounters(false);
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        SwitchCounters(true);
    }

    void SwitchCounters(bool on)
    {
        foreach (var counter in counters)
            counter.Get<CurrencyCounter>()!.Enabled = on;
    }

    protected void Add(params ReadOnlySpan<Element> parts)
    {
        foreach (var part in parts)
            Card.Put(
                // What follows a title stands close below it.
                part is UiLabel
                && Card.Children is [.., UiLabel { IsTitle: true } title]
                    ? Kit.Heading(title, part)
                    : part
            );
    }

    /// <summary>Lets a part come in later than the card.</summary>
    /// <param name="atOnce">It takes presses from its first moment on.</param>
    protected T At<T>(float seconds, T part, bool atOnce = false)
        where T : Element
    {
        entrance.Add(new(seconds, part, Rise: 50, ClickableAtOnce: atOnce));
        return part;
    }

    /// <summary>The same with a little jump: something that is won.</summary>
    protected T Pop<T>(float seconds, T part)
        where T : Element
    {
        entrance.Add(seconds, () => Jump(part));
        return At(seconds, part);
    }

    /// <summary>Does something while the parts come in. It never happens when the popup closes before.</summary>
    protected void At(float seconds, Action call) => entrance.Add(seconds, call);

    /// <summary>Players who can't wait press anywhere, and all that is still to come in comes faster.</summary>
    /// <param name="needsPress">False hurries from the start.</param>
    protected void Hurry(float speed, bool needsPress = true) =>
        Card.Add(new Impatience(entrance, speed, needsPress));

    /// <summary>Somebody or something that stands on the upper edge of the card, in front of turning rays.</summary>
    protected void Figure(string picture, float size = 600) =>
        Figure(new StandingFigure(picture, size));

    /// <param name="shines">False when there is nothing to celebrate.</param>
    protected void Figure(StandingFigure figure, bool shines = true)
    {
        this.figure = figure;
        Card.AnchoredPosition = new(0, -FigureRoom / 2);
        var top = new Vector2(0.5f, 1);
        var height = (0.5f - StandingFigure.Feet) * figure.SizeDelta.Y - 8;
        if (shines)
        {
            var rays = new LightRays { IsBehind = true };
            Card.Put(rays.At(top, y: height));
            At(LightTime, rays.LightUp);
        }
        Card.Put(Pop(FigureTime, figure.At(top, y: -8).PivotAt(0.5f, StandingFigure.Feet)));
    }

    /// <summary>Confetti flies up behind the card, and a few pieces close to the player's eye.</summary>
    protected void Celebrate()
    {
        var far = new Confetti();
        Root.Put(far, new Confetti(isNear: true));
        far.SetAsFirstSibling();
    }

    /// <summary>What the player owns, over the card: rewards fly there.</summary>
    protected void ShowCoins()
    {
        if (counters.Count == 0)
            ShowCounters(CurrencyService.GoldCurrencyId);
    }

    /// <summary>The same for other currencies, side by side.</summary>
    protected void ShowCounters(params ReadOnlySpan<string> currencies)
    {
        foreach (var currency in currencies)
            counters.Add(CurrencyCounter.Create(currency));
        Root.Put(Kit.Row([.. counters]).At(new(0.5f, 1), y: -82));
    }

    /// <summary>A small round button in the corner that closes the popup.</summary>
    protected void CloseButton()
    {
        var button = new UiButton(Kit.Icon("close", 44)) { Style = UiButtonStyle.Light };
        Card.Put(button.Sized(88, 94).At(Vector2.One, -30, -30));
        BackButton = button;
        // A title in the first line leaves it its room.
        var first = Card
            .Children.OfType<Element>()
            .FirstOrDefault(static part => !part.IgnoresLayout);
        if (first is Column { Children: [var line, ..] })
            first = line as Element;
        if (first is UiLabel { IsTitle: true } title)
            title.Width = 700;
    }

    void Jump(Element part) =>
        Timeline.In(Scope).Then(Tweens.PunchScale(part, new(0.1f, 0.1f, 0), 0.5f, 7)).Unscaled =
            true;
}
