using Tormel.Game.Base.Connection;
using Tormel.Game.Features.Challenges.DailyRace;

namespace Tormel.Game.Features.Adverts.Boards;

/// <summary>
/// The board itself. It turns its face to the player and, when it is tapped, opens the page that it speaks of. A desktop
/// has no adverts to put on it, so it shows the game's own sign.
/// </summary>
[ViewAsset("AnzuAdsBoard")]
sealed class AnzuAdsBoardView : StageView, IAnyDailyRaceStatusListener
{
    static readonly Vector3 lying = new(10.6f, 6.2f, 0.7f);
    static readonly Vector3 upright = new(6.2f, 10.6f, 0.7f);
    static readonly Color touched = new(0.7f, 0.7f, 0.7f, 0.5f);

    readonly ModelRenderer poster = new() { IsInPile = false };
    readonly BoxCollider box = new();
    BoardPress press = null!;
    double shownAt;

    static AnzuAdsLevelPlacements Places => Configs.AnzuAds.LevelPlacements;

    protected override void Make()
    {
        Node.Add(poster);
        Node.Add(box);
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var isLying = entity.isAnzuHorizontalAd;
        poster.Model = isLying ? "poster" : "poster-upright";
        box.Size = isLying ? lying : upright;
        Place(isLying);
        Node.Active = MayBeSeen;
        if (!MayBeSeen)
            return;
        shownAt = Host.Current.Clock.UnscaledTime;
        press = new BoardPress(box);
        AnzuAdsService.TrackImpression(new());
        ListenLater(() => Scope.Listen<IAnyDailyRaceStatusListener>(this));
        Scope.EveryStep(Watch);
        AdService.Instance.AdsDisabledChanged += Leave;
        Scope.OnEnd(() => AdService.Instance.AdsDisabledChanged -= Leave);
    }

    /// <summary>The bar of the race needs its place.</summary>
    public void OnAnyDailyRaceStatus(GameEntity entity, DailyRaceStatus value)
    {
        if (value == DailyRaceStatus.Activated)
            AnzuAdsService.SpawnAnzuAd();
    }

    static bool MayBeSeen =>
        LevelService.IsMainTrack
        && LevelService.CurrentLevel + 1 >= Configs.AnzuAds.AnzuAdsMinLevel
        && ReachabilityService.Instance.Reachability != Reachability.Offline;

    /// <summary>As far away as the middle of the pile, and as large as it looks from there.</summary>
    void Place(bool isLying)
    {
        var camera = Host.Current.Scene.MainCamera!;
        var distance = camera.Node.Position.Length();
        Node.Position = camera.ViewportToWorld(
            new(AnzuAdsService.GetSpawnViewportPos(isLying), distance)
        );
        Node.Rotation = camera.Node.Rotation;
        Node.LocalScale = new(distance / Places.ExpectedCameraDistance);
        if (Places.ParentToCamera)
            Node.SetParent(camera.Node);
    }

    /// <summary>Nothing happens to it while something covers it.</summary>
    void Watch()
    {
        if (ModalService.Instance.HasAnyModalUi)
        {
            press.Cancel();
            return;
        }
        if (press.IsClicked(Host.Current.Pointer))
            WebPage.Open(Configs.App.StorePage);
        poster.Flash = press.IsPressed ? touched : Color.Clear;
        var isLying = LinkedEntity.isAnzuHorizontalAd;
        var share = isLying ? Places.HorizontalRatioPerc : 1 - Places.HorizontalRatioPerc;
        if (
            Places.AutoAlternateChannels
            && Host.Current.Clock.UnscaledTime - shownAt > Places.AlternateInterval * 2 * share
        )
            AnzuAdsService.SpawnAnzuAd(!isLying);
    }

    void Leave(bool areAdsDisabled)
    {
        if (areAdsDisabled)
            LinkedEntity.isDestroyed = true;
    }
}
