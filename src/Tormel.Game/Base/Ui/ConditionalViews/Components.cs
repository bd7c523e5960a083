using Tormel.Game.Base.Ui.ConditionalViews;

/// <summary>A view that opens as soon as its condition holds.</summary>
public sealed class ConditionalUiViewComponent : IComponent
{
    public ConditionalUiViewData Value;
}
