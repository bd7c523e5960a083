namespace Tormel.Game.Base.Ui.Modals;

/// <summary>What its stack last told a screen or popup.</summary>
public enum ModalState
{
    Show,
    Hide,

    /// <summary>Another one stands above it.</summary>
    Suspend,
    Resume,
}
