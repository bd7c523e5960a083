/*
 * Tells which value property of a CorvaneParameter is filled.
 */
namespace Tormel.Game.Base.Analytics;

public enum ParameterDataType
{
    Long,
    Double,
    String,
}
