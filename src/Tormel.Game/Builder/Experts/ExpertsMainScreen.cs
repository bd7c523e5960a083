/*
 * Shows one card for each place in the roaster, with a button that opens ExpertAssignScreen for
 * the index of that place. A new roaster arrives through OnAnyExpertRoaster, which draws all cards
 * again. The screen itself changes no expert.
 */
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Experts;

/// <summary>The places for experts at work. Each leads to who could work there.</summary>
[ViewAsset("ExpertsMainScreen")]
public sealed class ExpertsMainScreen : FullScreen, IAnyExpertRoasterListener
{
    protected override string Title => Localization.KeyBuilderExperts;

    protected override void Build()
    {
        Scope.Listen<IAnyExpertRoasterListener>(this);
        Corner(Kit.IconButton("cart", () => StoreNavigation.Open(Contexts, StoreUiTab.Experts)));
        Show();
    }

    /// <summary>
    /// Only adds cards, so the old ones must be cleared before it runs again.
    /// </summary>
    void Show()
    {
        var places = Contexts.brisquell.expertRoaster.Value;
        for (var i = 0; i < places.Count; i++)
        {
            // A copy for each pass: the loop variable is shared by the lambdas, and every button
            // would otherwise pass on places.Count.
            var place = i;
            var choose = Kit.Button(
                places[i].IsNone
                    ? Localization.KeyBuilderExpertChoose
                    : Localization.KeyBuilderExpertSwap,
                () => Contexts.brisquell.Open<ExpertAssignScreen>().AddSelectedExpertIndex(place),
                places[i].IsNone ? UiButtonStyle.Sun : UiButtonStyle.Light
            );
            Add(
                places[i].IsNone
                    ? new StoreCard(
                        StoreCard.Tile("plus"),
                        Localization.KeyBuilderExpertNobody,
                        "",
                        choose
                    )
                    : new ExpertCard(Contexts, places[i], choose)
            );
        }
    }

    public void OnAnyExpertRoaster(BrisquellEntity entity, List<ExpertRoasterData> value)
    {
        Clear();
        Show();
    }
}
