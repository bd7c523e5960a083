using Tormel.Game.Base.App;
using Tormel.Game.Base.Web;
using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.Adverts.Promotion;

/// <summary>A card that shows other games, one film after the other. A click opens the page of the one on show.</summary>
public sealed class XpromoView : UiButton
{
    static readonly Vector3 startOffset = new(600, -400, 0);
    static readonly Quaternion startRotation = Rotations.FromEuler(0, 0, -180);

    readonly XpromoEntry[] entries;
    VideoPlayer? player;
    int current;

    XpromoView(XpromoEntry[] entries)
    {
        this.entries = entries;
        Style = UiButtonStyle.Light;
        Radius = 64;
        this.Sized(864, 560);
        AddClickListener(_ => Visit(entries[current]).FireAndForget());
        Add(new Cycle(this));
        ShowEntry(RandomService.View.Int(0, entries.Length));
    }

    /// <summary>Nothing without a game to show, for who sees no adverts, and for who has just got this one.</summary>
    public static XpromoView? Create()
    {
        var own = Configs.App.AppId;
        var entries = Array.FindAll(Configs.Xpromo.XpromoEntries, entry =>
            entry.GooglePlayAppId != own
        );
        return
            entries.Length == 0
            || AdService.Instance.AdsDisabled
            || CorvaneService.Instance.IsFirstSession
            ? null
            : new XpromoView(entries);
    }

    /// <summary>It comes flying in from the side and turns upright on its way.</summary>
    void Enter()
    {
        (LocalOffset, LocalRotation, Alpha) = (startOffset, startRotation, 0);
        var timeline = Timeline.In(Host.Current.Scope);
        timeline.Unscaled = true;
        timeline
            .At(0.15f, Tweens.Offset(this, Vector3.Zero, 0.8f).By(Ease.OutExpo))
            .At(0.15f, Tweens.LocalRotate(this, Quaternion.Identity, 0.8f).By(Ease.OutExpo))
            .At(0.15f, Tweens.Alpha(this, 1, 0.3f));
    }

    void ShowEntry(int place)
    {
        current = place;
        var entry = entries[place];
        foreach (var old in Face.Children.ToArray())
            old.Destroy();
        player = new VideoPlayer(Film.Load(entry.VideoClip));
        var film = new FilmView(player, 760, 400);
        film.Add(player);
        Face.Put(Kit.Column(film, Kit.CardTitle(entry.Name)));
    }

    static async Task Visit(XpromoEntry entry)
    {
        using var web = new WebClient();
        await Tracking.Instance.TrackXpromo(entry, web);
        WebPage.Open(Configs.Xpromo.StorePage + Uri.EscapeDataString(entry.GooglePlayAppId));
    }

    /// <summary>The next game follows when a film is over.</summary>
    sealed class Cycle(XpromoView card) : Behaviour
    {
        float shown;

        protected override void OnEnable() => card.Enter();

        protected override void OnUpdate()
        {
            shown += Host.Current.Clock.UnscaledDelta;
            if (shown < card.player!.Film.Seconds)
                return;
            shown = 0;
            card.ShowEntry((card.current + 1) % card.entries.Length);
        }
    }
}
