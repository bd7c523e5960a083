namespace Tormel.Game.Base.LoadingScreen;

/// <summary>What closes over the whole window. Nothing below it takes a press.</summary>
public abstract class LoadingCover : Element
{
    /// <summary>From 0, where nothing of it is seen, to 1, where nothing else is.</summary>
    public float Closed
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>How far closed it still is when the last of it has left the window.</summary>
    public virtual float Gone => 0;

    protected LoadingCover()
        : base("loading cover")
    {
        CatchesPointer = true;
        Active = false;
        Fill();
    }
}
