using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Store;

namespace Tormel.Game.Builder.Experts;

/// <summary>Who works in one place, and everybody who could.</summary>
[ViewAsset("ExpertAssignScreen")]
public sealed class ExpertAssignScreen : FullScreen
{
    protected override string Title => Localization.KeyBuilderExperts;

    int Place => this.BuilderEntity().selectedExpertIndex.Value;

    protected override void Build()
    {
        Corner(Kit.IconButton("cart", () => StoreNavigation.Open(Contexts, StoreUiTab.Experts)));
        Show();
    }

    void Show()
    {
        Clear();
        var (there, others) = (
            Contexts.brisquell.expertRoaster.Value[Place],
            Contexts.brisquell.expertCollection.Value
        );
        if (!there.IsNone)
            Add(
                new ExpertCard(
                    Contexts,
                    there,
                    Kit.Button(Localization.KeyBuilderExpertRest, Rest, UiButtonStyle.Light)
                )
            );
        Add(
            Kit.Caption(
                others.Count > 0
                    ? Localization.KeyBuilderExpertOthers
                    : Localization.KeyBuilderExpertNoOthers
            )
        );
        for (var i = 0; i < others.Count; i++)
        {
            var index = i;
            Add(
                new ExpertCard(
                    Contexts,
                    others[i],
                    Kit.Button(
                        Localization.KeyBuilderExpertChoose,
                        () => Choose(index),
                        UiButtonStyle.Sun
                    )
                )
            );
        }
    }

    void Choose(int index)
    {
        ExpertService.AssignExpertToRoasterFromCollection(Contexts, index, Place);
        Show();
    }

    void Rest()
    {
        ExpertService.UnassignExpertFromRoaster(Contexts, Place);
        Show();
    }
}
