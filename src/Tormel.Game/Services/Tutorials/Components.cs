using Tormel.Game.Services.Tutorials.Films;
using Tormel.Game.Services.Tutorials.Overlays;

public sealed class CreateOverlayTutorialComponent : IComponent
{
    public TutorialData Value;
}

public sealed class OverlayTutorialComponent : IComponent
{
    public TutorialData Value;
}

[Unique]
public sealed class OverlayTutorialActiveComponent : IComponent;

[Unique]
public sealed class OverlayTutorialActiveStepIndexComponent : IComponent
{
    public int Value;
}

/// <summary>Blocks cannot be tapped during the tutorial.</summary>
[Unique]
public sealed class OverlayTutorialBlockInteractionLockedComponent : IComponent;

/// <summary>The camera keeps still during the tutorial.</summary>
[Unique]
public sealed class OverlayTutorialCameraLockedComponent : IComponent;

[Unique]
public sealed class TutorialStepComponent : IComponent
{
    public int Value;
}

/// <summary>The path of the finger that shows how to turn the level.</summary>
[Unique, Event(Any), Event(Any, Removed)]
public sealed class TutorialSwipeComponent : IComponent
{
    public Vector3[] Points;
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
