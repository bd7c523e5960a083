namespace Tormel.Game.Base.Ui.Views;

/// <summary>The name under which entities ask for a view. Several names = one view with several jobs.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class ViewAssetAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
