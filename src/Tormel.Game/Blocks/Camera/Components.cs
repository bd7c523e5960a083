[Unique]
public sealed class CameraComponent : IComponent
{
    public SceneCamera Value;
}

/// <summary>The box around all blocks of the level.</summary>
[Unique, Event(Any)]
public sealed class LevelBoundsComponent : IComponent
{
    public Bounds Value;
}

/// <summary>Where the pointer last was while it turned the camera.</summary>
[Unique]
public sealed class CameraInputComponent : IComponent
{
    public Vector2 Value;
}

/// <summary>The present touch turned the camera, so it is no tap.</summary>
[Unique]
public sealed class CameraRotatedComponent : IComponent;

/// <summary>Look at the whole level again.</summary>
[Unique]
public sealed class CameraResetComponent : IComponent;

[Unique]
public sealed class CameraZoomAllowedComponent : IComponent;

[Unique]
public sealed class CameraZoomStateComponent : IComponent
{
    public bool ZoomedIn;
}

/// <summary>What the zoomed camera keeps in the middle.</summary>
[Unique]
public sealed class CameraZoomFocusPointComponent : IComponent
{
    public Vector3 Value;
}

[Unique, Event(Any), Saved("Tormel.CameraZoom.TutorialSeen")]
public sealed class CameraZoomTutorialSeenComponent : IComponent;

/// <summary>A background colour that takes the place of the skin's.</summary>
[Unique, Event(Any), Event(Any, Removed)]
public sealed class CameraBackgroundColorOverwriteComponent : IComponent
{
    public Color Value;
}
