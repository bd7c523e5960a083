namespace Tormel.Game.Levels.Ending;

/// <summary>The label with the level's number, to which things won in the level fly.</summary>
public sealed partial class CustomCurrentLevelView : Behaviour;
