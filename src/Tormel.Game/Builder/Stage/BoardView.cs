using Tormel.Game.Builder.Camera;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Workers;

namespace Tormel.Game.Builder.Stage;

/// <summary>
/// The board as it is seen: its ground, the things on it, what hangs over them, and the clouds. It only looks at what the
/// rules have done.
/// </summary>
[ViewAsset("BoardView")]
public sealed partial class BoardView : UiView, IBoardStage
{
    readonly Dictionary<BrisquellEntity, ThingView> things = [];
    readonly HashSet<BrisquellEntity> wished = [];
    readonly List<VineView> vines = [];
    readonly List<CloudView> clouds = [];
    readonly List<WaterOffer> offers = [];
    readonly DropMark dropMark = new();
    CellRing ring = null!;
    readonly List<ThingView> gone = [];
    readonly List<ThingView> lingering = [];
    readonly Element stage = Layer("stage");
    readonly Element marks = Layer("marks");
    readonly Element dust = Layer("dust");
    readonly Element standing = Layer("standing");
    readonly Element counters = Layer("counters");
    readonly Element panels = Layer("panels");
    readonly Element sky = Layer("clouds");
    readonly Element flying = Layer("flying");
    readonly Element signs = Layer("signs");
    readonly Element effects = Layer("effects");

    BrisquellContext builder = null!;
    GroundView ground = null!;
    WavesView waves = null!;
    WorkersLayer workers = null!;
    Group<BrisquellEntity> thingGroup = null!;
    Group<BrisquellEntity> vineGroup = null!;
    Group<BrisquellEntity> areaGroup = null!;
    Group<BrisquellEntity> panelGroup = null!;
    Group<BrisquellEntity> offerGroup = null!;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        builder = contexts.brisquell;
        (ground, waves, workers) = (new(contexts), new(contexts), new(contexts, IsSeen));
        marks.Put(dropMark);
        stage.Put(
            ground,
            waves,
            marks,
            dust,
            standing,
            workers,
            counters,
            sky,
            flying,
            signs,
            panels,
            effects
        );
        ring = new CellRing(builder);
        signs.Put(ring);
        Root.Put(new TouchArea(new BoardTouch(contexts), ring), stage);
        stage.Active = false;
        thingGroup = builder.GetGroup(
            BrisquellMatcher
                .AllOf(
                    BrisquellMatcher.ObjectId,
                    BrisquellMatcher.BoardPosition,
                    BrisquellMatcher.BrisquellPosition3
                )
                .NoneOf(BrisquellMatcher.Destroyed)
        );
        vineGroup = builder.GetGroup(
            BrisquellMatcher
                .AllOf(BrisquellMatcher.VineArea)
                .NoneOf(BrisquellMatcher.Destroyed, BrisquellMatcher.Obscured)
        );
        areaGroup = builder.GetGroup(
            BrisquellMatcher.AllOf(BrisquellMatcher.LockedArea).NoneOf(BrisquellMatcher.Destroyed)
        );
        offerGroup = builder.GetGroup(
            BrisquellMatcher
                .AllOf(BrisquellMatcher.PlatformBuildable, BrisquellMatcher.UpgradeCost)
                .NoneOf(BrisquellMatcher.Destroyed)
        );
        panelGroup = builder.GetGroup(BrisquellMatcher.ContextUi);
        BoardEffects.Stage = this;
    }

    public override void Unlink()
    {
        if (BoardEffects.Stage == this)
            BoardEffects.Stage = null;
        base.Unlink();
    }

    bool IsSeen(BrisquellEntity thing) => things.TryGetValue(thing, out var view) && view.Active;

    static Element Layer(string name) =>
        new Element(name) { SizeDelta = Vector2.Zero }.At(Vector2.Zero);

    protected override void OnLateUpdate()
    {
        if (!IsLinked)
            return;
        stage.Active = builder.hasLoadedBoard;
        RemoveWhatIsGone();
        if (!builder.hasLoadedBoard)
            return;
        Host.Current.Scene.Sky = builder.loadedBoard.Value.IsNight ? "builder-night" : "builder";
        stage.AnchoredPosition = BoardCamera.OriginNow(builder);
        ground.Refresh();
        waves.Refresh();
        dropMark.Refresh(builder);
        ring.Refresh();
        ShowOffers();
        ShowThings();
        workers.Refresh();
        ShowVines();
        Sort();
        ShowClouds();
        foreach (var thing in panelGroup)
            if (thing.contextUi.Value.Node is Element { Parent: null, IsAlive: true } panel)
                panels.Put(panel);
    }

    void RemoveWhatIsGone()
    {
        foreach (var (_, view) in things)
            if (view.IsOver)
                gone.Add(view);
        foreach (var view in gone)
        {
            things.Remove(view.Thing);
            if (view.IsLingering && builder.hasLoadedBoard)
                lingering.Add(view);
            else
                view.Destroy();
        }
        gone.Clear();
        for (var i = lingering.Count - 1; i >= 0; i--)
            if (!lingering[i].IsLingering || !builder.hasLoadedBoard)
            {
                lingering[i].Destroy();
                lingering.RemoveAt(i);
            }
        for (var i = vines.Count - 1; i >= 0; i--)
            if (vines[i].IsOver)
            {
                vines[i].Destroy();
                vines.RemoveAt(i);
            }
        for (var i = clouds.Count - 1; i >= 0; i--)
            if (clouds[i].IsOver)
            {
                // With the board they go at once; one that was opened parts.
                if (builder.hasLoadedBoard)
                    clouds[i].Part();
                else
                    clouds[i].Destroy();
                clouds.RemoveAt(i);
            }
    }

    /// <summary>What can be built on water.</summary>
    void ShowOffers()
    {
        for (var i = offers.Count - 1; i >= 0; i--)
            if (offers[i].IsOver)
            {
                offers[i].Destroy();
                offers.RemoveAt(i);
            }
        if (offers.Count != offerGroup.Count)
            foreach (var tile in offerGroup)
                if (!offers.Exists(offer => offer.Tile == tile))
                {
                    var offer = new WaterOffer(builder, tile);
                    offers.Add(offer);
                    marks.Put(offer);
                }
        foreach (var offer in offers)
            offer.Refresh();
    }

    void ShowThings()
    {
        BeaconOrderService.CollectWished(Contexts, wished);
        foreach (var thing in thingGroup)
        {
            if (!things.TryGetValue(thing, out var view))
            {
                view = things[thing] = new ThingView(builder, thing, Scope, DelayOf(thing));
                standing.Put(view);
                counters.Put(view.Counter);
            }
            view.IsWished = wished.Contains(thing);
            view.Refresh();
            var layer = view.IsUp ? flying : standing;
            if (view.Parent != layer)
                view.SetParent(layer, keepWorld: false);
        }
    }

    /// <summary>What comes out of a thing that is still seen waits until that has gone.</summary>
    double DelayOf(BrisquellEntity thing)
    {
        foreach (var view in lingering)
            if (view.StandsAt(thing.brisquellPosition3.Value))
                return view.SecondsLeft;
        return 0;
    }

    void ShowVines()
    {
        if (vineGroup.Count == vines.Count)
            return;
        foreach (var vine in vineGroup)
            if (!vines.Exists(view => view.Vine == vine))
            {
                var view = new VineView(builder, vine, Scope);
                vines.Add(view);
                standing.Put(view);
            }
    }

    /// <summary>What stands in front is drawn last. Hardly anything changes from one picture to the next.</summary>
    void Sort()
    {
        var row = standing.Children;
        for (var i = 1; i < row.Count; i++)
        {
            var place = i;
            while (place > 0 && DepthOf(row[place - 1]) < DepthOf(row[i]))
                place--;
            if (place < i)
                row[i].SiblingIndex = place;
        }
    }

    static float DepthOf(Node node) =>
        node is ThingView thing ? thing.Depth
        : node is VineView vine ? vine.Depth
        : 0;

    void ShowClouds()
    {
        if (areaGroup.Count != clouds.Count)
            foreach (
                var area in areaGroup.OrderByDescending(static area => area.lockedArea.Value.Y)
            )
                if (!clouds.Exists(view => view.Area == area))
                {
                    var view = new CloudView(Contexts, area, Scope);
                    clouds.Add(view);
                    sky.Put(view);
                    signs.Put(view.Signs);
                }
        foreach (var cloud in clouds)
            cloud.Refresh();
    }
}
