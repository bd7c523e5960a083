namespace Tormel.Game.Main.Dock;

/// <summary>The five places of the dock, from left to right.</summary>
public enum ButtonType
{
    LevelSelect,
    Skins,
    Home,
    Challenges,
    Endless,
}
