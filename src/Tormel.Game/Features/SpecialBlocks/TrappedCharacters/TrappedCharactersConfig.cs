namespace Tormel.Game.Features.SpecialBlocks.TrappedCharacters;

/// <summary>Cages with somebody in them; who is freed joins the collection.</summary>
[Config("TrappedCharacters")]
public interface ITrappedCharactersConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>First level with a cage, counted from 1.</summary>
    [Remote]
    int InitialLevel { get; }

    /// <summary>The next one.</summary>
    [Remote]
    int InitialRepeatLevel { get; }

    /// <summary>Levels between the others.</summary>
    [Remote]
    int RepeatLevelInterval { get; }

    /// <summary>Without effect: the cage has a model of its own name.</summary>
    AssetReference BlockModelPrefabRef { get; }

    /// <summary>Without effect: blocks that hold the cage light up themselves.</summary>
    AssetReference BlockHighlightPrefabRef { get; }

    /// <summary>Where the freed one flies when its button isn't there, as shares of the screen.</summary>
    Vector2 DefaultCharacterFlyToUiViewportTarget { get; }

    /// <summary>In the order in which they are found.</summary>
    IReadOnlyList<TrappedCharacterData> CharacterList { get; }

    /// <summary>Without effect: its screen is TrappedCharactersScreenView.</summary>
    AssetReference CharactersListScreenRef { get; }
}
