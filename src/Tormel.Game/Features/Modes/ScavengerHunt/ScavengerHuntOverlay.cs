using Tormel.Game.Base.Ui.Blockers;
using Tormel.Game.Base.Ui.FlyingIcons;
using Tormel.Game.Blocks.Interface;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Modes.ScavengerHunt;

/// <summary>What is still hidden, and the time that is left for it.</summary>
[ViewAsset("ScavengerHuntOverlay")]
sealed class ScavengerHuntOverlay
    : GameUiView,
        IAnyScavengerHuntActiveListener,
        IAnyScavengerHuntFinishedListener,
        IAnyScavengerHuntExtraTimeRequestListener,
        IAnyScavengerHuntCollectionAnimationListener
{
    const float Urgent = 31;

    readonly Dictionary<string, Counter> counters = [];
    Panel? panel;

    public override bool IsVisible =>
        Contexts.game
            is { isScavengerHuntActive: true, isLevelComplete: false, isLevelFailed: false };

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IAnyScavengerHuntActiveListener>(this);
        Scope.Listen<IAnyScavengerHuntFinishedListener>(this);
        Scope.Listen<IAnyScavengerHuntExtraTimeRequestListener>(this);
        Scope.Listen<IAnyScavengerHuntCollectionAnimationListener>(this);
        Show();
    }

    public void OnAnyScavengerHuntActive(GameEntity entity) => Show();

    public void OnAnyScavengerHuntFinished(GameEntity entity) => UpdateVisible();

    public void OnAnyScavengerHuntExtraTimeRequest(GameEntity entity) => Show();

    /// <summary>The thing flies from its block to its counter.</summary>
    public void OnAnyScavengerHuntCollectionAnimation(
        GameEntity entity,
        Vector3 startPosition,
        Vector3 endPosition,
        string icon
    )
    {
        if (!counters.TryGetValue(icon, out var counter))
            return;
        Sounds.Play(Sound.ItemFound);
        FlyingIcons.Send(
            icon,
            new(startPosition.X, startPosition.Y),
            counter.ScreenRect.Center,
            1,
            counter.CountOne,
            Configs.ScavengerHunt.CollectionAnimationDuration
        );
    }

    void Show()
    {
        panel?.Destroy();
        counters.Clear();
        UpdateVisible();
        if (ScavengerHuntService.Clock is not { } clock)
            return;
        var row = Row(new TimerLabel(clock, UiLabelStyle.SmallNumber) { UrgentBelow = Urgent });
        foreach (var group in ScavengerHuntService.Groups)
        {
            var hidden = group.scavengerHuntCollectableGroup;
            var picture = Configs.ScavengerHunt.CollectableSprites[hidden.GroupId];
            row.Put(counters[picture] = new Counter(picture, hidden.Count));
        }
        panel = new Panel(row)
        {
            Radius = 38,
            Padding = new(28, 10),
            Lip = 6,
        };
        Root.Put(panel.On(Spots.Search));
    }

    /// <summary>A picture, and how many of it are still hidden.</summary>
    sealed class Counter : Row
    {
        readonly UiLabel label;
        int left;

        public Counter(string picture, int left)
        {
            this.left = left;
            label = Text($"{left}", UiLabelStyle.SmallNumber);
            Spacing = 6;
            this.Put(Icon(picture, 56), label);
        }

        public void CountOne()
        {
            if (!IsAlive)
                return;
            left--;
            if (left > 0)
                label.LocalizeTextKey = $"{left}";
            else
            {
                label.Active = false;
                this.Put(new DoneMark(40));
            }
            Timeline
                .In(Host.Current.Scope)
                .Then(Tweens.PunchScale(this, new(0.25f, 0.25f, 0), 0.4f, 5));
        }
    }
}
