namespace Tormel.Game.Services.Ads;

/// <summary>Cards for other games. There are none.</summary>
[Config("Xpromo")]
public interface IXpromoConfig
{
    string[] XpromoEntries { get; }
}
