namespace Tormel.Game.Features.Skins.Progress;

/// <summary>The look of a theme that can be switched on from outside.</summary>
[Config("TormelProgressive")]
public interface ITormelProgressiveConfig
{
    /// <summary>Badges of the rank bar, taken in turn.</summary>
    Color[] ProgressiveLevelUpColors { get; }
    string GoldenBlockModel { get; }
}
