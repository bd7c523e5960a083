/*
 * Runs the screen of the little worlds and ties the paint stream, the scene, the marks and the
 * buttons together. Two indices steer it: Current is the world being filled, Shown the one in
 * view, which may lie behind it. OnUpdate steps the stream, which calls Complete as a building
 * fills and Show as a drop lands. Owed coins hold the screen up: the buttons for the present world
 * stay hidden until the coin popup closes, and then GoOn leads to the next building or world.
 */
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>
/// The little worlds in their own sky. While the button is held, the player's paint flies into the present building; a full one
/// pays coins, and a full world leads to the next.
/// </summary>
[ViewAsset(nameof(PaintballsScreen))]
public sealed class PaintballsScreen
    : ModalStageView,
        IAnyPaintballShownCategoryIndexListener,
        IAnyPaintballInteractiveCoinMultiplierPopupClosedListener,
        IAnyCurrencyBalanceChangedListener
{
    const float FadeSeconds = 0.35f;
    const float ButtonSeconds = 0.2f;

    static readonly Vector2 bottom = new(0.5f, 0);
    const float ButtonHeight = 232;

    /// <summary>How tall the button is that is held.</summary>
    internal const float PaintButtonSize = 236;

    /// <summary>Where the way on is, in shares of the column.</summary>
    internal static Vector2 ButtonPoint => new(0.5f, ButtonHeight / Screen.ColumnHeight);

    DioramaScene scene = null!;
    PaintStream paint = null!;
    UiLabel title = null!;
    BuildingMarks marks = null!;
    AmountBubble bubble = null!;
    PaintButton fill = null!;
    UiButton more = null!;
    UiButton next = null!;
    UiButton done = null!;
    DioramaSteps steps = null!;
    double openedAt;
    /// <summary>
    /// True from the opening of the tutorial until OnUpdate sees that it is finished.
    /// </summary>
    bool isLearning;

    static IPaintballsConfig Config => Configs.Paintballs;

    GameContext Game => Contexts.game;

    int Current => Game.paintballCurrentCategoryIndex.Value;

    int Shown => Game.paintballShownCategoryIndex.Value;

    /// <summary>
    /// Counts the full buildings too: at 3, entries 0 to 2 are done. In a full world it equals the
    /// number of buildings, so check HasItemToFill before using it to look one up.
    /// </summary>
    int IndexToFill => Game.paintballsCurrentItemIndex.Value;

    bool HasItemToFill => IndexToFill < Game.CurrentBuildings().Count;

    protected override Action? WithoutGoingBack => null;

    public static void Open(GameContext game) => game.Open<PaintballsScreen>(ModalCategory.Screen);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // It brings its own sky.
        entity.isHidePopupBackground = true;
        // Works on a copy of the list, since destroying a child changes the children.
        foreach (var old in Root.Children.ToArray())
            if (old.Name != "shield")
                old.Destroy();
        // A building may have got cheaper since it was left.
        while (Game.CompleteWhenFull()) { }
        // Set before the scene and the labels are made, because Refresh reads Shown.
        Game.ReplacePaintballShownCategoryIndex(Current);
        scene = new();
        Root.Put(scene.View, new SwipeArea(Turn));
        AddHeader();
        AddButtons();
        // Needs the scene and the button, so it comes after AddButtons. The first Step happens
        // only in OnUpdate.
        paint = new(scene, fill, Scope) { Filled = Complete, Landed = Show };
        Refresh();
        scene.Select(Current, Scope, animated: false);
        ListenLater(() => Scope.Listen<IAnyPaintballShownCategoryIndexListener>(this));
        Scope.Listen<IAnyPaintballInteractiveCoinMultiplierPopupClosedListener>(this);
        Scope.Listen<IAnyCurrencyBalanceChangedListener>(this);
        Host.Current.Screen.Resized += scene.FitWindow;
        // The host's screen can outlive this one, so the handler must be taken off or it would
        // keep the scene alive.
        Scope.OnEnd(() => Host.Current.Screen.Resized -= scene.FitWindow);
    }

    void AddHeader()
    {
        BackButton = IconButton("back", 52).At(new(0, 1), 32, -84).PivotAt(0, 0.5f);
        title = new UiLabel("", UiLabelStyle.Sky) { Width = 430 }.At(new(0.5f, 1), y: -84);
        title.Align = TextAlign.Center;
        marks = new BuildingMarks().At(new(0.5f, 1), y: -172);
        bubble = new AmountBubble().At(Vector2.Zero).PivotAt(0.5f, 0);
        Root.Put(
            bubble,
            BackButton,
            title,
            marks,
            CurrencyCounter
                .Create(CurrencyService.GoldCurrencyId, 88)
                .At(Vector2.One, -32, -84)
                .PivotAt(1, 0.5f)
        );
    }

    void AddButtons()
    {
        steps = new DioramaSteps(Turn).At(bottom, y: 412);
        fill = Foot(new PaintButton());
        more = Foot(MainButton(Localization.KeyPaintballsScreenMore, Close));
        next = Foot(MainButton(Localization.KeyPaintballsScreenNext, ShowNext));
        done = Foot(MainButton(Localization.KeyLevelCompleteContinue, Close));
        fill.Amount = PaintballsExtensions.GetPaintballsAmount();
        Root.Put(steps, fill, more, next, done);

        // The four buttons share one place, which works because UpdateButtons shows at most one of
        // them.
        static T Foot<T>(T button)
            where T : UiButton =>
            button
                .Sized(720, button is PaintButton ? PaintButtonSize : 172)
                .At(bottom, y: ButtonHeight);
    }

    protected override void Make() => Root.Alpha = 0;

    /// <summary>The sky stays, and what floats in it changes.</summary>
    protected override void MoveIn(Timeline motion, bool isResuming) =>
        motion.Then(Tweens.Alpha(Root, 1, FadeSeconds));

    protected override void MoveOut(Timeline motion, bool isSuspending)
    {
        // The models come back before the fade, so that they are there as the sky turns
        // transparent.
        Host.Current.Scene.ShowsModels = true;
        motion.Then(Tweens.Alpha(Root, 0, FadeSeconds));
    }

    protected override void AddListeners()
    {
        base.AddListeners();
        Host.Current.Scene.ShowsModels = false;
        // Coins still owed from before are offered at once; Show then leaves GoOn to the closing
        // of that popup.
        if (HasCoins)
            ShowCoins(after: 0);
    }

    public override void Show(Action<ModalStageView>? onComplete = null)
    {
        base.Show(onComplete);
        Tracking.Instance.TrackMetaOpen();
        openedAt = Host.Current.Clock.Time;
        if (!Game.isPaintballsTutorialFinished)
            ShowTutorial();
        if (!HasCoins)
            GoOn();
    }

    /// <summary>From a full world the way leads to the next.</summary>
    void GoOn()
    {
        // In a full world Current moves one ahead while Shown stays, so the button for the next
        // world appears. In the last world the index is held, and the button to finish appears
        // instead.
        if (Contexts.IsAllObjectsFilledWithPaintballs())
            Game.IncrementCurrentCategoryIndex();
        UpdateButtons();
    }

    public override void Hide(Action<ModalStageView>? onComplete = null)
    {
        // Ends the hold first, so that its paint is reported before the closing of the screen is.
        paint.Stop();
        Tracking.Instance.TrackMetaClose(paint.Spent, (int)(Host.Current.Clock.Time - openedAt));
        base.Hide(onComplete);
    }

    public override void Unlink()
    {
        Host.Current.Scene.ShowsModels = true;
        base.Unlink();
    }

    protected override void OnUpdate()
    {
        if (!IsLinked || !Game.hasPaintballsCurrentItemIndex)
            return;
        if (isLearning && Game.isPaintballsTutorialFinished)
        {
            isLearning = false;
            fill.TakeOver();
        }
        // Unscaled time, like that of the drops, keeps the paint flowing at the same pace when the
        // game's time is slowed or stopped.
        paint.Step(Host.Current.Clock.UnscaledDelta);
        FollowBuilding();
    }

    /// <summary>First its toys spring up, then come the coins. Whoever leaves meanwhile gets them all the same.</summary>
    void Complete(int building)
    {
        // With a configured delay of 1 second and 4 toys the popup comes after 2.2 seconds. The
        // wait starts when the last drop leaves, not when it lands.
        ShowCoins(
            Config.CoinRewardPopupShowDelay + 0.3 * Game.CurrentBuildings()[building].Toys.Count
        );
        UpdateButtons();
    }

    void Show(int building, float fill, int left)
    {
        // The index moves on as soon as a building is paid for, so drops may land for one that is
        // no longer present. Their amounts are ignored, except for the 0 of the last drop, which
        // hides the bubble.
        if (IndexToFill == building || left == 0)
            bubble.Amount = left;
        // The player may have turned to an earlier world while the drop flew; its marks must stay
        // as they are.
        if (Shown == Current)
            marks.Show(building, Game.CurrentBuildings().Count, fill);
    }

    /// <summary>A building is full, and its coins are still to be handed over.</summary>
    static bool HasCoins => Grants.Owed(PaintballsExtensions.Place) > 0;

    /// <summary>
    /// Waits in the host's scope rather than the screen's, so the wait does not depend on the
    /// screen staying open.
    /// </summary>
    void ShowCoins(double after) =>
        Host.Current.Scope.After(
            after,
            () => Game.Open<PaintballsObjectFilledOverlay>(isPooled: true),
            slot: "building filled",
            unscaled: true
        );

    /// <summary>The world before or after, up to the present one.</summary>
    void Turn(int way)
    {
        // With Current at 2 and Shown at 2, a turn by 1 asks for 3 and is ignored, as is -1 from
        // the first world.
        var wanted = Shown + way;
        if (wanted >= 0 && wanted <= Current)
            Game.ReplacePaintballShownCategoryIndex(wanted);
    }

    /// <summary>
    /// Goes straight to the present world, even when the player has turned back several.
    /// </summary>
    void ShowNext() => Game.ReplacePaintballShownCategoryIndex(Current);

    public void OnAnyPaintballShownCategoryIndex(GameEntity entity, int value)
    {
        Refresh();
        scene.Select(value, Scope, animated: true);
        Sounds.Play(Sound.Tab);
    }

    /// <summary>The coins of a building have been paid: on with the next one.</summary>
    public void OnAnyPaintballInteractiveCoinMultiplierPopupClosed(GameEntity entity)
    {
        // Refresh runs while Current is still the world of the filled building; GoOn may move it
        // ahead and updates the buttons again.
        Refresh();
        GoOn();
    }

    public void OnAnyCurrencyBalanceChanged(GameEntity entity, string currencyId, int amount)
    {
        if (currencyId != PaintballsExtensions.PAINTBALLS_CURRENCY_ID)
            return;
        // Pouring changes the balance too, so the number on the button falls during a hold, and at
        // 0 the button gives way to the one for more paint.
        fill.Amount = amount;
        UpdateButtons();
    }

    void Refresh()
    {
        var diorama = Config.Dioramas[Shown];
        title.LocalizeTextKey = diorama.Name;
        scene.Refresh(Current, IndexToFill, Game.PaintballsFillShare());
        // Worlds before the present one count as full, the present one has its own count, and
        // later ones have none.
        var full =
            Shown < Current ? diorama.Buildings.Count
            : Shown == Current ? IndexToFill
            : 0;
        marks.Show(
            full,
            diorama.Buildings.Count,
            Shown == Current ? Game.PaintballsFillShare() : 0
        );
        steps.Show(Shown, Current, Config.Dioramas.Count);
        // In a full world the paint left is int.MaxValue, which must not reach the bubble.
        bubble.Amount = HasItemToFill ? Game.PaintballsLeftToFill() : 0;
        UpdateButtons();
    }

    /// <summary>Only one of them at a time leads on.</summary>
    void UpdateButtons()
    {
        // While coins are owed, the three buttons of the present world are hidden. Otherwise paint
        // and an unfilled building give the paint button, no paint gives the one for more, and a
        // full world the one to finish. An earlier world shows only the way to the present one.
        var isHere = Shown == Current && !HasCoins;
        var balance = PaintballsExtensions.GetPaintballsAmount();
        Appear(fill, isHere && HasItemToFill && balance > 0);
        Appear(more, isHere && HasItemToFill && balance == 0);
        Appear(done, isHere && !HasItemToFill);
        Appear(next, Shown < Current);
    }

    void Appear(UiButton button, bool isShown)
    {
        // Updates come often, with each change of the balance among them; without this check a
        // visible button would spring up anew every time.
        if (button.Active == isShown)
            return;
        button.Active = isShown;
        button.LocalScale = Vector3.Zero;
        var motion = Timeline.In(Scope);
        motion.Unscaled = true;
        motion.Then(Tweens.Scale(button, 1, ButtonSeconds).By(Ease.OutBack));
    }

    /// <summary>The bubble stays over the present building, also while its world moves.</summary>
    void FollowBuilding()
    {
        bubble.Shown(bubble.Amount > 0 && HasItemToFill && !HasCoins);
        // In a full world there is no building at the index, so the bubble, hidden by then, keeps
        // its place.
        if (HasItemToFill)
            bubble.AnchoredPosition = scene.View.PlaceOf(
                scene.Building(Current, IndexToFill).Above
            );
    }

    void ShowTutorial()
    {
        isLearning = true;
        // Places the bubble now, because the tutorial's point is read from it below.
        FollowBuilding();
        var popup = Game.Open<PaintballsTutorialScreen>();
        popup.isHidePopupBackground = true;
        // Turns the place into shares of the column, as in ButtonPoint: half the column's width
        // becomes 0.5.
        popup.AddPaintballsTutorialPoint(
            bubble.AnchoredPosition / new Vector2(Screen.ColumnWidth, Screen.ColumnHeight)
        );
    }
}
