namespace Tormel.Game.Features.Progression.Lives;

[Config("Lives")]
public interface ILivesConfig
{
    /// <summary>A gamepad rumbles when a life is lost.</summary>
    bool TriggerHapticsOnLifeLose { get; }

    /// <summary>The kinds of lives, each with a name of its own.</summary>
    IReadOnlyList<ScriptableLifeCategoryData> AllLifeCategories { get; }
}
