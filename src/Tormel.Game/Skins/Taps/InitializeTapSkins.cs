using Tormel.Game.Ui.Views;

namespace Tormel.Game.Skins.Taps;

sealed class InitializeTapSkins(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.game.Show<TapEffectsView>();
}
