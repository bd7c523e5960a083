using Tormel.Game.Features.Tutorials.Films;
using Tormel.Game.Features.Tutorials.Overlays;

public sealed class CreateOverlayTutorialComponent : IComponent
{
    public TutorialData Value;
}

public sealed class OverlayTutorialComponent : IComponent
{
    public TutorialData Value;
}

[Unique]
public sealed class OverlayTutorialActiveStepIndexComponent : IComponent
{
    public int Value;
}

[Cleanup(DestroyEntity, Order = 38)]
public sealed class ShowVideoTutorialPopupComponent : IComponent
{
    public VideoTutorialData Value;
}

public sealed class VideoTutorialPopupComponent : IComponent
{
    public bool AutoSaveIsTutorialSeen;
    public string TutorialSeenKey;
}

/// <summary>The film starts with the popup.</summary>
public sealed class VideoTutorialPopupArmVideoComponent : IComponent
{
    public VideoTutorialData Value;
}

[Cleanup(DestroyEntity, Order = 30)]
public sealed class VideoTutorialPopupSeenKeyComponent : IComponent
{
    public string Value;
}

public sealed class VideoTutorialPopupVideoPlayerComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Id;
    public VideoPlayer Value;
}

public sealed class VideoTutorialVideoPlayerComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Id;
    public VideoPlayer VideoPlayer;
    public VideoTutorialData VideoTutorialData;
}
