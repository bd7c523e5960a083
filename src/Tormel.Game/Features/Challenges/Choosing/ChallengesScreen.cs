/*
 * Lets the player choose a challenge list by tab, then a group, then a challenge. ShowList draws
 * the top level for the chosen category: a closed list, the first few challenges, or the groups.
 * ShowGroup replaces that with the cards of one group, and going back or pressing the tab again
 * returns to the list. The chosen category lives in the game context, not here: a tab only changes
 * the component, and the listener then redraws.
 */
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Progression.ChallengeLives;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.Choosing;

/// <summary>
/// All challenges: a tab for each list, in it groups, and in a group its challenges. New players see the first few alone.
/// </summary>
[ViewAsset("Tormel ChallengesScreen"), ViewAsset("Tormel ChallengesScreenNewUI")]
public sealed class ChallengesScreen : FullScreen, IAnyCurrentChallengeCategoryListener
{
    /// <summary>
    /// In the order of the tabs made in Build, since a tab's index is looked up here. A new list
    /// needs an entry at the same place in both.
    /// </summary>
    static readonly int[] categories =
    [
        ChallengeCategory.Normal,
        ChallengeCategory.Timed,
        ChallengeCategory.Memory,
    ];

    Tabs tabs = null!;
    /// <summary>
    /// The group on show, or null at the top level. GoBack uses it to tell whether to leave the
    /// screen or only the group.
    /// </summary>
    ChallengeGroup? opened;

    protected override string Title => Localization.KeyChallengeScreenHeader;

    protected override bool IsOverDock => Configs.Tormel.BottomMenuBarActive;

    static int Category => ChallengesService.ChosenCategory;

    protected override void Build()
    {
        Corner(LifeService.IsOn ? Row(Lives(), CoinCounter.Create(88)) : CoinCounter.Create(88));
        tabs = new(
            Choose,
            ("moves", Localization.KeyChallengeScreenHeaderMoves),
            ("clock", Localization.KeyChallengeScreenHeaderTime),
            ("cards", Localization.KeyChallengeScreenHeaderMemory)
        )
        {
            Selected = Page,
        };
        Tabs(tabs);
        ListenLater(() => Scope.Listen<IAnyCurrentChallengeCategoryListener>(this));
        ShowList();
    }

    /// <summary>
    /// IndexOf gives -1 for a category without a tab; the first tab is then selected.
    /// </summary>
    static int Page => Math.Max(0, Array.IndexOf(categories, Category));

    void Choose(int page)
    {
        // Pressing the selected tab changes nothing here, which keeps the list from being rebuilt.
        // PressedAgain covers that press inside a group.
        if (page != Page)
            Contexts.game.ReplaceCurrentChallengeCategory(categories[page]);
    }

    public void OnAnyCurrentChallengeCategory(GameEntity entity, int value)
    {
        // The category may also be changed from outside the tabs, so the selection is set again
        // from the component.
        tabs.Selected = Page;
        ShowList();
    }

    protected override void GoBack()
    {
        if (opened != null)
            ShowList();
        else
            base.GoBack();
    }

    Live Lives() =>
        new Live().Show(
            static () => LifeService.Lives,
            () =>
                new Chip("heart", LifeService.Lives, 88, () => Contexts.game.Open<LifeStorePopup>())
        );

    void ShowList()
    {
        opened = null;
        tabs.PressedAgain = null;
        Rename(Title);
        Clear();
        // A closed category comes before all else. The short preview is for the normal list alone,
        // until PreviewLevels normal challenges are completed.
        if (!ChallengesService.IsCategoryOpen(Category))
            Add(new ClosedList(Category));
        else if (
            Category == ChallengeCategory.Normal
            && ChallengesService.GetCompletedNormalChallengesCount()
                < Configs.Challenge.PreviewLevels
        )
            ShowFirst();
        else
            ShowGroups();
    }

    void ShowFirst()
    {
        var first = ChallengesService.GetChallenges(Category)[..Configs.Challenge.PreviewLevels];
        var next = ChallengeGroup.FindNext(first);
        foreach (var challenge in first)
            Add(Show(new Live(), challenge, challenge == next));
        // ShowList comes here only while this is below PreviewLevels, so at least one is left.
        // With a preview of 6 and 2 done, the label says 4 and the bar stands at 2 of 6.
        var done = ChallengesService.GetCompletedNormalChallengesCount();
        Add(
            Card(
                Progress(
                    Localization.Current.ChallengeGroupVariantUnlockAll($"{first.Length - done}"),
                    done,
                    first.Length
                )
            )
        );
    }

    void ShowGroups()
    {
        var groups = ChallengeGroup.Of(Category);
        // Sought across all groups, so at most one of them is followed by the violet card. It is
        // null once everything is completed.
        var next = ChallengeGroup.FindNext(groups.SelectMany(static group => group.Challenges));
        foreach (var group in groups)
        {
            Add(group.IsOpen ? Open(group) : Closed(group));
            if (next != null && Array.IndexOf(group.Challenges, next) >= 0)
                Add(new Live().Show(() => ChallengeLook.Of(next), () => new NextChallenge(next)));
        }
    }

    GroupCard Open(ChallengeGroup group)
    {
        // The last challenge of the group lends its picture.
        var card = new GroupCard(
            group.Name,
            ChallengeLook.PictureOf(group.Challenges[^1]),
            group.Completed,
            group.Challenges.Length,
            () => ShowGroup(group)
        );
        if (group.HasNews)
            card.Put(new Badge().At(Vector2.One, -16, -8));
        return card;
    }

    /// <summary>
    /// A group is closed only while all its challenges are unavailable, so the reason of its first
    /// one stands for the group.
    /// </summary>
    static ClosedCard Closed(ChallengeGroup group) =>
        new(group.Name, ChallengeLook.ReasonOf(group.Challenges[0]));

    /// <summary>Only the cards in sight exist, however many there are.</summary>
    public void ShowGroup(ChallengeGroup group)
    {
        opened = group;
        tabs.PressedAgain = ShowList;
        Rename(group.Name);
        Clear();
        // Sought within this group only, so it can differ from the one on the violet card.
        var next = ChallengeGroup.FindNext(group.Challenges);
        var cards = new CellColumn<GameEntity, Live>(
            static () => new(),
            (card, challenge) => Show(card, challenge, challenge == next)
        )
        {
            HeightOf = ChallengeCard.HeightOf,
            Spacing = new(0, 34),
            Records = group.Challenges,
        };
        Add(cards);
        // Nothing is scrolled into sight when the group is fully completed or its next challenge
        // can't be opened yet.
        if (next is { challengeState.Value: not ChallengeState.Unavailable })
            Scope.After(
                0,
                () => cards.ShowRecord(Array.IndexOf(group.Challenges, next), seconds: 1),
                slot: "sight",
                unscaled: true
            );
    }

    /// <summary>
    /// The first function gives the state to show, the second builds the card for it. isNext is
    /// fixed until the group or list is drawn again.
    /// </summary>
    static Live Show(Live card, GameEntity challenge, bool isNext) =>
        card.Show(() => ChallengeLook.Of(challenge), () => ChallengeCard.Of(challenge, isNext));
}
