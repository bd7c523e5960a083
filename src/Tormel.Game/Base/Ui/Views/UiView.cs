namespace Tormel.Game.Base.Ui.Views;

/// <summary>A view in the interface. It fills its canvas.</summary>
public abstract class UiView : StageView
{
    public Element Root => (Element)Node;

    protected override Node CreateNode(string name)
    {
        var root = new Element(name);
        root.Fill();
        return root;
    }
}
