namespace Tormel.Game.Builder.Analytics;

public enum PopupFlowType
{
    Discovery,
    ActiveWorker,
}
