namespace Tormel.Game.Services.Analytics;

public enum ParameterDataType
{
    Long,
    Double,
    String,
}
