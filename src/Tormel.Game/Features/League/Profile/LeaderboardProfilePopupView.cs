using Tormel.Game.Base.Ui.Flags;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.League.Profile;

/// <summary>Name and flag, as others in the league see them. What is chosen counts at once.</summary>
[ViewAsset("LeaderboardProfilePopupView")]
public sealed class LeaderboardProfilePopupView : FullScreen, IAnyLeaderboardPlayerFlagIdListener
{
    readonly List<FlagButton> flags = [];
    Flag own = null!;

    protected override string Title => Localization.KeyLeagueProfile;

    protected override void Build()
    {
        Scope.Listen<IAnyLeaderboardPlayerFlagIdListener>(this);
        var chosen = Contexts.game.leaderboardPlayerFlagId.Value;
        own = new(chosen, 150);
        flags.Clear();
        var grid = new Grid(5)
        {
            Spacing = 24,
            RowSpacing = 24,
            Aspect = 0.75f,
        };
        foreach (var id in FlagGenerator.Ids)
        {
            var button = new FlagButton(id, chosen);
            flags.Add(button);
            grid.Put(button);
        }
        Add(Card(Row(own, PlayerName.Field().High(116).Growing())), grid);
    }

    public void OnAnyLeaderboardPlayerFlagId(GameEntity entity, string value)
    {
        own.Code = value;
        foreach (var flag in flags)
            flag.Choose(value);
    }

    sealed class FlagButton : UiButton
    {
        readonly string id;
        readonly DoneMark mark = new(48);

        public FlagButton(string id, string chosen)
            : base(new Flag(id, 130))
        {
            this.id = id;
            Style = UiButtonStyle.Light;
            this.Put(mark.At(Vector2.One, -8, -8));
            AddClickListener(_ => Contexts.sharedInstance.game.ReplaceLeaderboardPlayerFlagId(id));
            Choose(chosen);
        }

        public void Choose(string chosen) =>
            mark.Active = string.Equals(id, chosen, StringComparison.OrdinalIgnoreCase);
    }
}
