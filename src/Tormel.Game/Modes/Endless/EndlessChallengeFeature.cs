namespace Tormel.Game.Modes.Endless;

/// <summary>A pile that never ends: new layers rise from below.</summary>
sealed class EndlessChallengeFeature : Feature
{
    public EndlessChallengeFeature(Contexts contexts) { }
}
