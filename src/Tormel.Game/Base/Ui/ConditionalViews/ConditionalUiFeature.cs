using System.Diagnostics.CodeAnalysis;

namespace Tormel.Game.Base.Ui.ConditionalViews;

/// <summary>Opens views as soon as their conditions hold. For games that ask for such views; ours doesn't.</summary>
[SuppressMessage("Systems", "SYSTEM001", Justification = "For games that ask for such views.")]
public sealed class ConditionalUiFeature : Feature
{
    public ConditionalUiFeature(Contexts contexts) =>
        Add(new UpdateConditionalUiViewsSystem(contexts));
}
