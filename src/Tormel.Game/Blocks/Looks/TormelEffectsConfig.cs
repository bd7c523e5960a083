namespace Tormel.Game.Blocks.Looks;

/// <summary>How blocks come in, and how near and far the camera goes.</summary>
[Config("TormelEffects")]
public interface ITormelEffectsConfig
{
    /// <summary>Seconds in which a block comes in.</summary>
    float FadeInDuration { get; }

    /// <summary>Seconds that the outermost block comes later than the innermost.</summary>
    float FadeInOffset { get; }

    /// <summary>Cells from which a block flies in.</summary>
    float FadeInDistance { get; }

    /// <summary>With so many blocks on the move, further ones leave without trail and sparks.</summary>
    int MaxActiveEffects { get; }
    Sound BumpSfx { get; }
    Sound MovedSfx { get; }

    /// <summary>Seconds without a good tap after which the notes begin at the lowest again.</summary>
    float MovedSfxPause { get; }

    /// <summary>Degrees of view that a pixel of pinching changes.</summary>
    float CameraZoomSmoothness { get; }

    /// <summary>Cells that the camera moves aside for each degree of zoom, at most.</summary>
    float CameraZoomFocusSmoothness { get; }

    /// <summary>Seconds in which a view that zooms out by itself returns to the whole level.</summary>
    float CameraZoomFocusResetAnimationLength { get; }

    /// <summary>Degrees seen when zoomed out; every level starts so.</summary>
    float CameraZoomMin { get; }

    /// <summary>Degrees seen when zoomed in; less than zoomed out.</summary>
    float CameraZoomMax { get; }

    /// <summary>Smaller pinches than this are ignored, in pixels.</summary>
    float CameraZoomMinInputThreshold { get; }

    /// <summary>At 1 the level follows the finger.</summary>
    float CameraPanSpeed { get; }

    /// <summary>How closely the view follows; higher is stiffer.</summary>
    float CameraPanSmoothing { get; }

    /// <summary>Two fingers move the view when they go the same way within so many degrees.</summary>
    float CameraPanAngleThreshold { get; }

    /// <summary>Points of a curve: how much of the pan counts at each share of the zoom, from 0 to 1.</summary>
    Vector2[] CameraPanToZoomDynamic { get; }

    /// <summary>Cells that the view may move aside when zoomed in: across and up.</summary>
    Vector2 CameraPanBoundsExtents { get; }

    /// <summary>Pixels of pinching that a notch of the wheel stands for.</summary>
    float EditorScrollZoomSensitivity { get; }

    /// <summary>Pixels of pinching that a second of a held key stands for.</summary>
    float EditorKeyZoomSensitivity { get; }

    /// <summary>Cells between the far side of the pile and the first mist.</summary>
    float FogOffset { get; }

    /// <summary>Cells from the first mist to where nothing is seen.</summary>
    float FogSize { get; }
}
