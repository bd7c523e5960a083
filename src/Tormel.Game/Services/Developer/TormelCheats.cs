using System.ComponentModel;
using Tormel.Game.App.Games;

namespace Tormel.Game.Services.Developer;

/// <summary>Begins a game anew.</summary>
[Category("Game Switcher")]
public sealed class TormelCheats : ICorvaneDebugOption
{
    public void Tormel() => GameSwitcherService.Instance.SwitchGame("Tormel");
}
