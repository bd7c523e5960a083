using System.Globalization;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Events;

/// <summary>An event is over: how many of its prizes the player has won, and what comes next.</summary>
[ViewAsset("TimedEventsRecapPopup")]
public sealed class TimedEventsRecapPopup : SimplePopup
{
    protected override void Build()
    {
        var percent = int.Parse(
            this.BuilderEntity().visualAsset.Value,
            CultureInfo.InvariantCulture
        );
        Add(
            Kit.Heading(
                Kit.Title(
                    Localization.Current.BuilderEventOver(
                        Localization.Current[TimedEventsService.Last(Contexts).Name]
                    )
                ),
                Kit.Subtitle(
                    percent > 0
                        ? Localization.KeyBuilderEventShare
                        : Localization.KeyBuilderEventMissed
                )
            )
        );
        if (percent > 0)
            AddRing(percent);
        if (TimedEventsService.Running(Contexts) is { } next)
            Add(Kit.Copy(Localization.Current.BuilderEventNext(Localization.Current[next.Name])));
        Add(MainAnswer(Localization.KeyAnswerGoOn));
    }

    void AddRing(int percent)
    {
        var ring = new ProgressRing(
            300,
            0,
            Kit.Text(Kit.Percent(percent), new(84, FontWeight.Black, Tones.Ink)).At(new(0.5f))
        );
        Add(ring);
        At(0.5f, () => ring.FillTo(percent / 100f, 0.8f));
    }
}
