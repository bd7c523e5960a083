using Tormel.Engine.Input;

/// <summary>What shows the entity.</summary>
public sealed class ViewComponent : IComponent
{
    public IView Value;
}

/// <summary>The view below which the entity's own is created.</summary>
public sealed class ParentComponent : IComponent
{
    public IView Value;
}

/// <summary>The name of the asset that shows the entity.</summary>
public sealed class AssetComponent : IComponent
{
    public string Value;
}

/// <summary>The asset that shows the entity.</summary>
public sealed class AssetReferenceComponent : IComponent
{
    public AssetReference Value;
    public bool AutoRelease;
}

/// <summary>The address of the asset that shows the entity.</summary>
public sealed class AssetStringComponent : IComponent
{
    public string Value;
    public bool AutoRelease;
}

/// <summary>The asset is being loaded.</summary>
public sealed class AsyncOperationHandleComponent : IComponent
{
    public Task Value;
}

/// <summary>Ends once the view that was asked for is there.</summary>
public sealed class AsyncCanvasViewComponent : IComponent
{
    public TaskCompletionSource<bool> Value;
}

/// <summary>Views waiting to be used again.</summary>
public sealed class ObjectPoolComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Id;
    public ObjectPool<IView> Value;
}

/// <summary>The view goes back to its pool instead of being destroyed.</summary>
public sealed class PooledComponent : IComponent;

[App, Unique]
public sealed class AppCameraComponent : IComponent
{
    public SceneCamera Value;
}

/// <summary>Popups of the app itself go here.</summary>
[Unique]
public sealed class AppCanvasComponent : IComponent;

/// <summary>Behind the interface, over the whole screen.</summary>
[Unique]
public sealed class AppUnsafeBackgroundCanvasComponent : IComponent;

/// <summary>Before the interface, over the whole screen.</summary>
[Unique]
public sealed class AppUnsafeForegroundCanvasComponent : IComponent;

/// <summary>Screens and popups of the game go here.</summary>
[Unique]
public sealed class GameCanvasComponent : IComponent;

/// <summary>The part of the game's canvas that no notch covers.</summary>
[Unique]
public sealed class SafeGameCanvasComponent : IComponent;

[App, Unique]
public sealed class CanvasEventSystemComponent : IComponent
{
    public Pointer Value;
}
