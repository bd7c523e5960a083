using Tormel.Game.Base.Time;
using Tormel.Game.Blocks.Looks;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>The violet card over the days: what the chosen one holds, and the way to play it.</summary>
static class DayCard
{
    /// <summary>The same for all days, or those below would jump away from the pointer.</summary>
    const float Height = 466;

    public static HeroPanel Of(DateTime day, DailyChallengeLevelData level, DayState state)
    {
        var month = LocalizationService.Instance.Dates.GetMonthName(day.Month);
        var title = Text(
            Localization.Current.CalendarDay(DayText.Of(day), month),
            UiLabelStyle.HeroTitle
        );
        var card = state switch
        {
            DayState.Tomorrow => new HeroPanel(
                new Eyebrow(Localization.KeyCalendarTomorrow),
                title,
                Text(Localization.KeyCalendarOpens, UiLabelStyle.Copy),
                TimeToMidnight()
            )
            {
                Picture = "gift-box",
            },
            DayState.Won when DailyChallengeService.IsCurrentDay(day) => new HeroPanel(
                new Eyebrow(Localization.KeyCalendarToday),
                Text(Localization.KeyCalendarWon, UiLabelStyle.HeroTitle),
                Text(Localization.KeyCalendarNext, UiLabelStyle.Copy),
                TimeToMidnight()
            )
            {
                Picture = "mascot",
            },
            DayState.Won => new HeroPanel(
                new Eyebrow(Localization.KeyCalendarWon),
                title,
                new DoneMark(110)
            )
            {
                Picture = PictureOf(level),
            },
            _ => new HeroPanel(
                new Eyebrow(
                    state == DayState.Today
                        ? Localization.KeyCalendarToday
                        : Localization.KeyCalendarMissed
                ),
                title,
                Text(Limits(level), UiLabelStyle.Copy),
                PlayButton(day, level, state == DayState.Missed)
            )
            {
                Picture = PictureOf(level),
            },
        };
        return card.High(Height);
    }

    static CountdownLabel TimeToMidnight() =>
        new(Host.Current.Clock.NextDay, new(72, FontWeight.Black, Tones.Sun));

    static string PictureOf(DailyChallengeLevelData level) =>
        PilePicture.Of($"daily {level.LevelId}", () => level.Level.Blocks, level.LevelId);

    static string Limits(DailyChallengeLevelData level)
    {
        var blocks = level.Level.Blocks.Length;
        return Localization.Current.CalendarLimits(
            $"{level.Difficulty.MovesFor(blocks)}",
            TimeText.Clock(TimeSpan.FromSeconds(level.Difficulty.SecondsFor(blocks)))
        );
    }

    /// <summary>A missed day costs a break. Whoever cuts it short has still seen it.</summary>
    static UiButton PlayButton(DateTime day, DailyChallengeLevelData level, bool costsBreak)
    {
        UiButton button = null!;
        button = Button(
            () =>
            {
                button.IsInteractive = false;
                if (costsBreak)
                    AdService.Instance.ShowRewardedVideo(
                        new AdCallParameters("daily_challenge_play", ""),
                        _ => DailyChallengeStart.Play(day, level, "rewarded"),
                        () => button.IsInteractive = true
                    );
                else
                    DailyChallengeStart.Play(day, level, "progression");
            },
            UiButtonStyle.Sun,
            [
                .. costsBreak ? [Icon("video", 64)] : Array.Empty<Element>(),
                Text(Localization.KeyAnswerPlay, new(60, FontWeight.Black, Tones.Ink)),
            ]
        );
        return button.Sized(400, 124);
    }
}
