namespace Tormel.Game.Builder.Analytics;

public enum PopupFlowType
{
    ActiveWorker,
    Discovery,
}
