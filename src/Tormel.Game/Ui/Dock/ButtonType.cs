namespace Tormel.Game.Ui.Dock;

/// <summary>The five places of the dock, from left to right.</summary>
public enum ButtonType
{
    LevelSelect,
    Skins,
    Home,
    Challenges,
    Endless,
}
