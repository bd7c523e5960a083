namespace Tormel.Game.Features.Skins.Taps;

/// <summary>Plays the tap skin's effect where the player touches the level.</summary>
sealed class TapSkinsFeature : Feature
{
    public TapSkinsFeature(Contexts contexts)
    {
        Add(new InitializeTapSkins(contexts));
        Add(new TapEffectSystem(contexts));
    }
}
