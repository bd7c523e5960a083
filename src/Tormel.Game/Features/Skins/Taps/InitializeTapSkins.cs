/*
 * Shows the tap effects view once, when the systems are initialized.
 */
namespace Tormel.Game.Features.Skins.Taps;

sealed class InitializeTapSkins(Contexts contexts) : IInitializeSystem
{
    public void Initialize() => contexts.game.Show<TapEffectsView>();
}
