/*
 * Creates a PopupBackground for each modal category in one shared scope; ending that scope at
 * tear-down also destroys their backdrops.
 */
namespace Tormel.Game.Base.Ui.Popups;

/// <summary>Every stack blurs what lies behind its top.</summary>
public sealed class InitPopupBackgroundsSystem(Contexts contexts)
    : IInitializeSystem,
        ITearDownSystem
{
    readonly Scope scope = Host.Current.Scope.Child("popup backgrounds");

    public void Initialize()
    {
        foreach (var category in contexts.game.modalCategories.Value)
            _ = new PopupBackground(category, scope);
    }

    public void TearDown() => scope.End();
}
