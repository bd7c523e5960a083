/*
 * Runs a level of the letter mode, from dealing letters to reporting the end. OnLevelStart deals
 * the words and resets the counters; after that TakeTap passes each tap on a block in play to
 * Press, which compares its letter with the current word and goes on to the next letter, starts
 * the word over or finishes it. The state lies in components of the game context, and the overlay
 * follows the current word and its status from there. A wrong letter only requests the loss of a
 * life; losing the level is decided in CheckLives, when the lives have changed.
 */
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.MainTrack.Reports;
using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Progression.Lives;
using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>
/// A level asks for a few words, one after the other. The right letter stays down, a wrong one costs a life and begins the
/// word anew. Finished words leave; the other blocks are in the way.
/// </summary>
sealed class LetterBlocksMode(Contexts contexts) : GameMode(contexts, "LetterBlocks")
{
    const float EndSeconds = 0.5f;

    /// <summary>
    /// Blocks tapped for the current word. StartOver and Finish both empty this group by clearing
    /// the flag, so each word begins with none.
    /// </summary>
    readonly Group<GameEntity> pressed = contexts.game.GetGroup(
        GameMatcher.AllOf(GameMatcher.LetterBlockPressed).NoneOf(GameMatcher.Destroyed)
    );
    /// <summary>
    /// Blocks that can still be tapped for a letter: the source of hints, and what is left to
    /// vanish after a win.
    /// </summary>
    readonly Group<GameEntity> inPlay = contexts.game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.LetterBlockLetter)
            .NoneOf(GameMatcher.Destroyed, GameMatcher.LetterBlockPressed, GameMatcher.MovedOut)
    );
    IdleHint? hint;

    static ILetterBlocksConfig Config => Configs.LetterBlocks;

    public override string FailPopup => ViewAssets.NameOf<LetterBlocksLevelFailPopup>();

    /// <summary>Three words stand over the pile.</summary>
    public override (float Top, float Bottom)? PileRoom => (440, 1830);

    protected override (int Level, int Shown) ReportedLevel =>
        (Game.currentLevelMetaData.Level, Contexts.gameMode.gameModeLoadedLevelId.Value);

    protected override VideoTutorialData Film => Config.VideoTutorialData;

    LetterBlocksCurrentWordComponent Current => Game.letterBlocksCurrentWord;

    /// <summary>
    /// The counters must be set here, since GoOn and CountRankUp read the old value to add to it.
    /// The permission for rank-ups given here is taken back in OnModeEnd.
    /// </summary>
    protected internal override void OnLevelStart()
    {
        hint = new(LevelService.Scope, Config.GoldenBlockSpawnTimeDuration, FindNext);
        Deal();
        ResetLives();
        Game.ReplaceLetterBlockExtraLives(0);
        Game.ReplaceLetterBlocksRankUpPerLevel(0);
        Game.isRankUpAllowedInOtherModes = true;
        Contexts.gameMode.ReplaceTotalGameModeIncome(Config.RewardCoinAmount);
        TrackStart(Contexts.gameMode.gameModeConfig.Value.ModeTrackingID);
    }

    /// <summary>Outer blocks get their letters first, so that few words hide inside.</summary>
    void Deal()
    {
        var random = RandomService.Game;
        var level = Contexts.gameMode.gameModeLoadedLevelId.Value;
        var arrangements = Config.WordArrangementInLevels;
        // The arrangements repeat: with 10 of them, level 23 takes the one at index 3. Draw
        // returns the shortest words first, which is also the order of play.
        var words = LetterBlocksWordData
            .Load(LocalizationService.Instance.Language)
            .Draw(arrangements[level % arrangements.Length].Words, random);
        // Fewest neighbours first, as a measure of how far outside a block lies. LetterDeal
        // returns one letter per block in this same order, so Zip leaves none without a letter.
        var blocks = BlockService
            .BlockGroup.GetEntities()
            .OrderBy(static block => BlockService.GetNeighboursOfBlock(block).Count)
            .ToArray();
        var letters = LetterDeal.Deal(
            words,
            blocks.Length,
            Config.CountOfLessUsedLettersForRandomPool,
            random
        );
        foreach (var (block, letter) in blocks.Zip(letters))
        {
            block.isLetterBlock = true;
            block.ReplaceLetterBlockLetter(letter);
        }
        // Stored only after the deal, because LetterDeal.Deal removes words from this very list
        // when the blocks are too few. The queue also has to stand before the current word is set:
        // the overlay reads it on WordStart.
        Game.ReplaceLetterBlocksWordQueue(words);
        Game.ReplaceLetterBlocksCurrentWordId(0);
        Game.ReplaceLetterBlocksCurrentWord(words[0], 0, LetterBlockStatus.WordStart);
    }

    /// <summary>
    /// False leaves the tap to the caller: the block has no letter, is pressed already or has moved
    /// out. True means taken, even if Press ignores it because the last word is done.
    /// </summary>
    protected internal override bool TakeTap(GameEntity block)
    {
        if (block is not { isLetterBlock: true, isLetterBlockPressed: false, isMovedOut: false })
            return false;
        Press(block);
        return true;
    }

    void Press(GameEntity block)
    {
        var (word, progress) = (Current.Word, Current.Progress);
        // The last word is spelled, and the level about to end.
        if (progress >= word.Length)
            return;
        hint!.Restart();
        // Set before the letter is compared, so that a wrong block is in the pressed group too and
        // StartOver releases it with the right ones. For "CAT" at progress 1, an A leads to
        // progress 2; the T then finds 2 + 1 equal to the length and finishes the word.
        block.isLetterBlockPressed = true;
        if (block.letterBlockLetter.Value != word[progress])
            StartOver(word);
        else if (progress + 1 < word.Length)
        {
            Sounds.Play(Sound.BlockLeaves, step: progress);
            ViewOf(block)?.ShowRight();
            Game.ReplaceLetterBlocksCurrentWord(word, progress + 1, LetterBlockStatus.CorrectInput);
        }
        else
            Finish(word);
    }

    void StartOver(string word)
    {
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
        // Clearing the flag takes a block out of the group, so the loop runs over GetEntities and
        // not over the group itself.
        foreach (var block in pressed.GetEntities())
        {
            block.isLetterBlockPressed = false;
            ViewOf(block)?.ShowWrong();
            block.ReplaceInvalidMove(Vector3.One);
        }
        Game.ReplaceLetterBlocksCurrentWord(word, 0, LetterBlockStatus.IncorrectInput);
        // Only a request. The level is lost through CheckLives, once LivesLeft has changed and
        // fewer than 1 remains.
        Game.CreateEntity()
            .AddLifeOperationRequest(Config.LifeCategoryId, LifeOperation.Subtract, 1);
    }

    void Finish(string word)
    {
        Sounds.Play(Sound.PairMatch, step: Game.letterBlocksCurrentWordId.Value);
        // The blocks go from pressed to moved out, which keeps them out of inPlay as well: neither
        // a hint nor a tap can reach them again.
        foreach (var block in pressed.GetEntities())
        {
            block.isLetterBlockPressed = false;
            block.isMovedOut = true;
            ViewOf(block)?.Leave();
        }
        var next = Game.letterBlocksCurrentWordId.Value + 1;
        if (next < Game.letterBlocksWordQueue.Value.Count)
        {
            Game.ReplaceLetterBlocksCurrentWordId(next);
            Game.ReplaceLetterBlocksCurrentWord(
                Game.letterBlocksWordQueue.Value[next],
                0,
                LetterBlockStatus.WordFinished
            );
            return;
        }
        // After the last word the id stays where it is and progress equals the word's length. That
        // makes Press ignore taps during the short wait before the win.
        Game.ReplaceLetterBlocksCurrentWord(word, word.Length, LetterBlockStatus.WordFinished);
        LevelService.Later(EndSeconds, LevelService.Win, unscaled: true);
    }

    /// <summary>A block with the letter that is sought; none for the very last one, which is easy enough.</summary>
    GameEntity? FindNext()
    {
        var (word, progress) = (Current.Word, Current.Progress);
        // In a queue of 3, the word at index 2 with 4 letters gives no hint from progress 3 on.
        // The same test covers progress 4, after the last letter, where word[progress] would be
        // out of range.
        var isLast =
            Game.letterBlocksCurrentWordId.Value >= Game.letterBlocksWordQueue.Value.Count - 1;
        return isLast && progress >= word.Length - 1
            ? null
            : inPlay.FirstOrDefault(block => block.letterBlockLetter.Value == word[progress]);
    }

    public void CheckLives(List<GameEntity> changed)
    {
        // LoseIf gets the test itself and not its result, so the lives can be read again at a
        // later moment.
        if (HaveRunOut())
            LevelService.LoseIf(HaveRunOut);

        static bool HaveRunOut() => LivesFeatureService.GetLives(Config.LifeCategoryId) < 1;
    }

    public void CountRankUp(List<GameEntity> changed) =>
        Game.ReplaceLetterBlocksRankUpPerLevel(Game.letterBlocksRankUpPerLevel.Value + 1);

    /// <summary>The player goes on with a lost level.</summary>
    public static void GoOn()
    {
        // Static, as the popup holds no mode, so it goes through the shared contexts. Extra lives
        // add up: with a MaxLife of 3, going on twice makes 6, which Report sends along.
        var game = Contexts.sharedInstance.game;
        ResetLives();
        game.ReplaceLetterBlockExtraLives(game.letterBlockExtraLives.Value + Config.MaxLife);
    }

    static void ResetLives() =>
        Contexts.sharedInstance.game.CreateEntity().AddResetLifeRequest(Config.LifeCategoryId);

    protected internal override void OnLevelWon()
    {
        // A win is reported here, a loss or an exit in OnModeEnd, which leaves other endings out
        // so that none is reported twice.
        Report("complete");
        foreach (var block in inPlay.GetEntities())
            ViewOf(block)?.Vanish(0.8f, Ease.InBack);
    }

    protected internal override void OnModeEnd(GameModeEndType how)
    {
        Game.isRankUpAllowedInOtherModes = false;
        if (how is GameModeEndType.Fail or GameModeEndType.Quit)
            Report(how == GameModeEndType.Fail ? "fail" : "exit");
    }

    void Report(string result) =>
        TrackEnd(
            Contexts.gameMode.gameModeConfig.Value.ModeTrackingID,
            result,
            (
                "lives",
                SafeJson.ToText(
                    new LivesEndData(
                        Config.IsLifeSystemEnabled,
                        Config.MaxLife,
                        Game.letterBlockExtraLives.Value,
                        LivesFeatureService.GetLives(Config.LifeCategoryId)
                    )
                )
            ),
            ("words_done", Game.letterBlocksCurrentWordId.Value),
            ("ranks_complete", Game.letterBlocksRankUpPerLevel.Value)
        );

    /// <summary>
    /// Null for a block without a view or with one of another kind; callers then skip the effect,
    /// while the rules go on.
    /// </summary>
    static LetterBlockView? ViewOf(GameEntity block) =>
        block.hasView ? block.view.Value as LetterBlockView : null;
}
