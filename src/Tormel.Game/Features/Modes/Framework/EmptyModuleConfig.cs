namespace Tormel.Game.Features.Modes.Framework;

/// <summary>A place in a mode's list that nobody has filled.</summary>
public sealed record EmptyModuleConfig : IGameModeModuleConfig
{
    const string Warning =
        "Empty mode config detected. Please remove it from mode configuration!!!";

    public void Init(Contexts contexts) => Log.Warn(Warning);

    public void OnModeExit(Contexts contexts) => Log.Warn(Warning);
}
