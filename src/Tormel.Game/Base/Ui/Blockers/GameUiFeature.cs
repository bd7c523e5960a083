namespace Tormel.Game.Base.Ui.Blockers;

/// <summary>When the game's own interface makes room.</summary>
public sealed class GameUiFeature : Feature
{
    public GameUiFeature(Contexts contexts)
    {
        Add(new InitUiBlockersSystem(contexts));
        Add(new GameUiModalStackBlockerSystem(contexts));
    }
}
