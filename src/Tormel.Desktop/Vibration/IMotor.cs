namespace Tormel.Desktop.Vibration;

interface IMotor
{
    /// <summary>Begins to shake and stops after the given time; does nothing where that can't be done.</summary>
    void Shake(double seconds, float strength);
}
