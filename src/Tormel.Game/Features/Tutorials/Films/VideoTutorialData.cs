namespace Tormel.Game.Features.Tutorials.Films;

/// <summary>A short film that explains a rule once, and the popup around it.</summary>
public sealed record VideoTutorialData
{
    /// <summary>Names the film, its player and the mark that it was seen.</summary>
    public required string VideoTutorialKey { get; init; }
    public AssetReference PopupAssetReference { get; init; } =
        new(ViewAssets.NameOf<TutorialPopupView>());

    /// <summary>Closing the popup marks the film as seen.</summary>
    public bool AutoSaveIsTutorialSeen { get; init; } = true;
}
