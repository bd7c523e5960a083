using System.ComponentModel;
using Tormel.Game.Base.Developer;
using Tormel.Game.Base.Games;

namespace Tormel.Game.Main.Developer;

/// <summary>Begins a game anew.</summary>
[Category("Game Switcher")]
public sealed class TormelCheats : ICorvaneDebugOption
{
    public void Tormel() => GameSwitcherService.Instance.SwitchGame("Tormel");
}
