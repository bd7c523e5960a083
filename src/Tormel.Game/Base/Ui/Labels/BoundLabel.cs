/*
 * Polls the value on every update through a child behaviour and gives the label a new text source
 * only when the value differs from the one shown last.
 */
namespace Tormel.Game.Base.Ui.Labels;

/// <summary>Shows a value of the game as it is, whoever changes it.</summary>
public sealed class BoundLabel<T> : UiLabel
{
    public BoundLabel(Func<T> value, Func<T, string> write, UiLabelStyle style)
        : base("", style) => Add(new Watching(this, value, write));

    sealed class Watching(BoundLabel<T> label, Func<T> value, Func<T, string> write) : Behaviour
    {
        T? shown;
        /// <summary>
        /// Makes the first update write even if the value equals default(T), such as 0 for an int.
        /// </summary>
        bool isShown;

        protected override void OnUpdate()
        {
            var now = value();
            if (isShown && EqualityComparer<T>.Default.Equals(now, shown))
                return;
            (shown, isShown) = (now, true);
            label.Source = () => Localization.Current.Say(write(now));
        }
    }
}
