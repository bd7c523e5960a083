using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>Tap letters to spell words.</summary>
[Config("LetterBlocks")]
public interface ILetterBlocksConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>First level of the main track with its button, counted from 0.</summary>
    [Remote]
    int UnlockLevel { get; }

    /// <summary>Without effect: the mode costs no break.</summary>
    [Remote]
    bool RequireRvForOfferPopup { get; }

    GameModeConfig GameModeConfig => Configs.GameModesGlobal.Get("LetterBlocks");

    /// <summary>Letters that fill up a level come from so many of the rarest.</summary>
    int CountOfLessUsedLettersForRandomPool { get; }

    /// <summary>Words that each of its levels asks for.</summary>
    LetterBlocksWordArrangementInLevel[] WordArrangementInLevels { get; }

    /// <summary>Seconds without a good tap until the next letter shines.</summary>
    [Remote]
    float GoldenBlockSpawnTimeDuration { get; }

    /// <summary>Coins for a level.</summary>
    [Remote]
    int RewardCoinAmount { get; }
    VideoTutorialData VideoTutorialData { get; }

    /// <summary>Which of the kinds of lives it uses.</summary>
    string LifeCategoryId { get; }

    /// <summary>Only the event log repeats it: wrong letters always cost lives.</summary>
    bool IsLifeSystemEnabled { get; }

    /// <summary>Lives that going on with a lost level brings.</summary>
    int MaxLife { get; }
}
