/*
 * Plays conversations in the running game and checks when a chat opens, what it shows and what has
 * to wait for it. Most tests hand a coroutine to Player.Play, some with a PlaySetup that names the
 * quest or level to start from; each yield lets the game run on until the awaited state is there.
 * Scripts usually queue chapters through DialogLogic.ScheduleDialog, so the game itself picks the
 * moment to show them, while Open publishes a view directly with its data. Chapter builds the
 * messages from a list of speakers, and Lines reads the open chat back as message counts per
 * bubble.
 */
using Modules.Translation;
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class DialogTests
{
    /// <summary>
    /// The speaker key for messages. The figure in the scene that scripts click or measure is found
    /// separately, by the design id "Home/Wilma".
    /// </summary>
    private const Key Wilma = NPC_Productions_Feedmill_F;

    [Fact]
    public void The_chat_groups_speakers_and_loses_no_dialog_that_waits_under_the_same_id() => Player.Play(TwoDialogs);

    [Fact]
    public void A_quest_has_its_last_word_before_the_next_one_begins() => Player.Play(EndThenStart);

    [Fact]
    public void The_name_of_a_bush_that_was_clicked_does_not_show_behind_the_chat()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.Click(player.EntitiesOf(CommonBushMedium001)[0]);
            yield return player.UntilOpen<CollectableInfoPanelView>();
            player.BeginChat();
            yield return player.UntilOpen<DialogScreenView>();
            yield return player.Wait(0.5f);
            // The panel was open just before the chat began, so this shows that the chat closed
            // it. The half second leaves time for it to go.
            Assert.False(player.IsOpen<CollectableInfoPanelView>());
            yield return player.ReadDialog();
            yield return player.UntilMainHud();
            // The second bush proves that the panel is only put away for the chat and opens again
            // once the main HUD is back.
            yield return player.Click(player.EntitiesOf(CommonBushMedium001)[1]);
            yield return player.UntilOpen<CollectableInfoPanelView>();
        }
    }

    [Fact]
    public void Clicking_on_after_one_conversation_does_not_close_the_next() => Player.Play(QuickReader);

    /// <summary>
    /// The pauses change the rhythm but keep the clicking at about two and a half seconds: 2.5 /
    /// 0.1 gives 25 clicks, 2.5 / 0.17 is cut to 14 and 2.5 / 0.3 to 8. Each rhythm has to get
    /// through all three messages and close the chat.
    /// </summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.17)]
    [InlineData(0.3)]
    public void Clicking_on_leads_to_the_end_of_a_talk(double pause)
    {
        Player.Play(Script);

        IEnumerator Script(Player player)
        {
            player.Arrange(static game =>
                game.DialogLogic.ScheduleDialog(DesignIds.Of("Home/Ledger"), Chapter(Wilma, PlayerCharacter, Wilma)));
            yield return player.UntilOpen<DialogScreenView>();
            // The place is taken once, before the first click, so later clicks land on the same
            // pixel whatever the chat shows there by then.
            var button = Player.PlaceOf(player.Screen<DialogScreenView>().ContinueButton.SceneObject);
            yield return player.Click(button, times: (int)(2.5 / pause), pause);
            Assert.False(player.IsOpen<DialogScreenView>());
        }
    }

    [Fact]
    public void What_a_quest_earns_in_the_daily_challenge_is_told_after_all_words() =>
        Player.Play(WordsThenNews, new PlaySetup { AfterQuest = "Home/Sheep", Level = 11 });

    [Fact]
    public void A_new_level_comes_after_the_words_of_the_quest_that_brings_it() => Player.Play(WordsThenLevel);

    [Fact]
    public void Words_that_wait_for_flying_rewards_also_wait_for_a_level_that_comes_meanwhile() =>
        Player.Play(RewardsThenLevelThenWords, new PlaySetup { AfterQuest = "OpenWindmill", Level = 3 });

    [Fact]
    public void What_a_quest_has_found_is_in_sight_while_it_is_talked_about() =>
        Player.Play(AtTheTent, new PlaySetup { AfterQuest = "BellwetherTop/Tent" });

    [Fact]
    public void What_begins_a_quest_of_the_farm_waits_until_the_player_is_at_home() =>
        Player.Play(AwayFromHome, new PlaySetup { AfterQuest = "MendWindmill", Level = 5 });

    [Fact]
    public void A_chat_of_several_chapters_shows_every_message() => Player.Play(Chapters);

    [Fact]
    public void A_landmark_s_chat_ends_with_its_next_step() => Player.Play(Landmark, new PlaySetup { AfterQuest = "OpenWindmill" });

    [Fact]
    public void Wilma_introduces_herself_once_and_then_makes_remarks() => Player.Play(Talk, new PlaySetup { AfterQuest = "OpenWindmill" });

    [Fact]
    public void After_the_story_Wilma_needs_no_introduction()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // Marking the last scene as shown stands for a finished story. The click on Wilma must
            // then bring her first remark as a notification, without opening the dialog view that
            // a first meeting brings.
            player.Publish(new ZoneMarkNpcDialogAsShownAction { DialogKey = NewKeys.LastScene });
            var remarks = player.Listen<ShowNotificationTextEvent>();
            yield return player.Click(DesignIds.Of("Home/Wilma"));
            yield return player.Until(() => remarks.Count > 0);
            Assert.Equal(Loca.GetText("NpcDialogs.Wilma.remark1"), remarks[0].Text);
            Assert.False(player.IsOpen<NpcDialogView>());
        }
    }

    [Fact]
    public void A_bubble_takes_one_step_for_one_key_and_needs_no_speaker() => Player.Play(Bubble);

    private static IEnumerator TwoDialogs(Player player)
    {
        var quest = DesignIds.Of("Home/Ledger");
        player.Arrange(game =>
        {
            // Both chapters are queued under one quest id on purpose: if the second replaced the
            // first, or the first swallowed the second, one of the two chats checked below would
            // be missing.
            game.DialogLogic.ScheduleDialog(quest, Chapter(Wilma, Wilma, PlayerCharacter, Wilma));
            game.DialogLogic.ScheduleDialog(quest, Chapter(PlayerCharacter, Wilma));
        });
        // The first message is there when the chat opens, so three clicks bring up the other three
        // of four. Wilma's two opening messages share a bubble, the next two speakers get one
        // each: 2, 1, 1.
        for (var i = 0; i < 3; i++)
            yield return player.Click<DialogScreenView>("ContinueButton");
        Assert.Equal([2, 1, 1], Lines(player));
        yield return player.Wait(0.5f);
        yield return player.Picture("dialog-chat");
        yield return player.Click<DialogScreenView>("DoneButton");

        // The view may look open through the change of chats, so the script also waits for a
        // single bubble with one line. That can only be the second chapter, as the first ended
        // with three bubbles.
        yield return player.Until(() => player.IsOpen<DialogScreenView>() && Lines(player) is [1]);
        yield return player.Wait(0.5f);
        // One message of this chapter is still unread. Escape must lead back to the HUD all the
        // same and leave nothing queued.
        player.Robot.Hit(KeyCode.Escape);
        yield return player.UntilOpen<QuestHUDButton>();
        Assert.False(player.Zone.DialogLogic.HasPendingDialog());
    }

    private static IEnumerator EndThenStart(Player player)
    {
        player.Services.ZoneSimulationService.ExecuteServerAction(new ZoneChangeNicknameAction { Name = "Rosa" });
        yield return player.CompleteQuest("Home/Ledger");
        // Without this wait the loop below could be passed before any reward is in the air, and
        // would then check nothing. While rewards fly, every frame must show the currency counter
        // and no chat.
        yield return player.Until(() => ItemManager.HasIncomingResources());
        while (ItemManager.HasIncomingResources())
        {
            Assert.Equal((true, false), (player.IsOpen<HudSoftCurrencyView>(), player.IsOpen<DialogScreenView>()));
            yield return null;
        }

        // The order of the array is the order under test: the closing words of the finished quest
        // come first, then the opening words of the next. Reading each chat to its end makes room
        // for the following one.
        foreach (var (line, picture) in new[]
            { ("Dialogs.Home.Ledger.end1", "dialog-after-quest"), ("Dialogs.Home.Harvest.start1", "dialog-before-quest") })
        {
            yield return player.UntilOpen<DialogScreenView>();
            Assert.Equal(
                Loca.GetText(line), player.Screen<DialogScreenView>().DialogHolder.GetInChildren<DialogLineView>()!.MessageText.Text);
            yield return player.Wait(1);
            yield return player.Picture(picture);
            // In the wide window the card stands right of the middle and Wilma stays visible to
            // its left. At 960 by 1080 there is no room for that, so the card must return to 0.
            // The wide size is restored before the next round, which expects the shifted card
            // again.
            Assert.True(player.Screen<DialogScreenView>().Card.AnchoredPosition.X > 0);
            var wilma = player.PlaceOf(player.ObjectOf(DesignIds.Of("Home/Wilma")).Transform.Position);
            Assert.InRange(wilma.X / Window.Size.X, 0, BorrowerTests.LeftOfChat);
            player.Robot.Resize(960, 1080);
            yield return player.Wait(0.2f);
            Assert.Equal(0, player.Screen<DialogScreenView>().Card.AnchoredPosition.X);
            player.Robot.Resize(1280, 720);
            yield return player.Wait(0.2f);
            yield return player.ReadDialog();
        }

        // The dialog at the beginning of a quest may only be read after the quest was handed in, and shows no reward in that case.
        player.Arrange(game => game.DialogLogic.ScheduleDialog(DesignIds.Of("Home/Ledger"), Chapter(Wilma)));
        yield return player.UntilOpen<DialogScreenView>();
        Assert.Null(player.Screen<DialogScreenView>().DialogHolder.GetInChildren<DialogRewardView>());
    }

    private static IEnumerator QuickReader(Player player)
    {
        player.Arrange(static game =>
        {
            game.DialogLogic.ScheduleDialog(DesignIds.Of("Home/Ledger"), Chapter(Wilma, PlayerCharacter));
            game.DialogLogic.ScheduleDialog(DesignIds.Of("Home/Harvest"), Chapter(Wilma));
        });
        // This click brings up the second and last message, after which the chat offers
        // DoneButton, whose place is needed next.
        yield return player.Click<DialogScreenView>("ContinueButton");
        yield return player.Wait(0.5f);
        // The pixel is remembered because the first click closes this chat and the second falls on
        // the same spot when the next one has taken its place. That stray click must leave the
        // one-message chat open, which Lines shows as a single bubble with one line.
        var done = Player.PlaceOf(player.Screen<DialogScreenView>().DoneButton.SceneObject);
        for (var click = 0; click < 2; click++)
        {
            yield return player.Click(done);
            yield return player.Wait(0.5f);
        }

        Assert.Equal([1], Lines(player));
        yield return player.ReadDialog();
        yield return player.UntilMainHud();
    }

    private static IEnumerator WordsThenNews(Player player)
    {
        yield return player.Settle();
        var quest = DesignIds.Of("Home/OpenOven");
        var notices = player.Listen<ShowNotificationTextEvent>();
        player.Arrange(game =>
        {
            // Every condition is fulfilled by cheat first, so that the quest can be handed in
            // below.
            foreach (var goal in game.Quests.GetAllConditionsOfQuest(quest, sorted: true))
                game.Quests.CheatCompleteQuestCondition(quest, goal);
            game.DailyChallengeLogic.AddDailyProgress(DailyChallengeTaskType.CollectItems, 39, Key.SoftCurrency);
            // Leaves the player one point short of the next level: with 30 of 100 points, 100 - 30
            // - 1 adds 69 and makes 99. Whatever experience the quest then brings raises the
            // level.
            game.LevelXpLogic.IncreaseXp(game.LevelXpLogic.XpToNextLevel - game.LevelXpLogic.Xp - 1);
        });
        yield return player.CompleteQuest("Home/OpenOven");
        // Two chats follow, and the list of notices is checked before each is read. A notice that
        // came too early would stay in the list and also fail the later checks.
        for (var talk = 0; talk < 2; talk++)
        {
            yield return player.UntilOpen<DialogScreenView>();
            Assert.Empty(notices);
            yield return player.ReadDialog();
        }

        // The level-up screen comes between the words and the news, so the notices must still be
        // empty here. The one notice is expected only after the collection view has been left with
        // Escape.
        yield return player.UntilOpen<LevelUpScreenView>();
        Assert.Empty(notices);
        yield return player.Settle();
        yield return player.UntilOpen<CollectionCompleteView>();
        yield return player.Escape();
        yield return player.Until(() => notices.Count == 1);
    }

    private static IEnumerator WordsThenLevel(Player player)
    {
        player.Services.ZoneSimulationService.ExecuteServerAction(new ZoneChangeNicknameAction { Name = "Rosa" });
        // Stops one point below the next level, so that the quest completed next crosses it. The
        // level-up screen must stay away through both chats and open after the second.
        player.Arrange(static game => game.LevelXpLogic.IncreaseXp(game.LevelXpLogic.XpToNextLevel - game.LevelXpLogic.Xp - 1));
        yield return player.CompleteQuest("Home/Ledger");
        for (var talk = 0; talk < 2; talk++)
        {
            yield return player.UntilOpen<DialogScreenView>();
            Assert.False(player.IsOpen<LevelUpScreenView>());
            yield return player.ReadDialog();
        }

        yield return player.UntilOpen<LevelUpScreenView>();
    }

    private static IEnumerator RewardsThenLevelThenWords(Player player)
    {
        yield return player.UntilMainHud();
        var place = (Rectangle)player.Screen<HudProfileView>().LevelText.Transform;
        // The flying coins give the chat something to wait for. They are spawned towards the level
        // text, and one frame passes before the dialog is queued.
        FlyingResourceUtilities.Spawn([new(SoftCurrency, 50)], place, player.Services.MessageHub);
        yield return null;
        // This quest begins at level 4.
        player.Arrange(game => game.DialogLogic.ScheduleDialog(DesignIds.Of("Home/Bread"), Chapter(Wilma)));
        // The level rises while the coins are on their way and the words are waiting. It takes the
        // player from 3 to 4, the level at which the quest of these words begins.
        player.GiveLevel();
        // Waiting for either view lets the script stop at whichever opens first. The check then
        // tells a chat that jumped the queue from the level-up screen that should precede it.
        yield return player.Until(() => player.IsOpen<LevelUpScreenView>() || player.IsOpen<DialogScreenView>());
        Assert.False(player.IsOpen<DialogScreenView>());
        yield return player.Click<LevelUpScreenView>("OkButton");
        yield return player.UntilOpen<DialogScreenView>();
        Assert.Equal([1], Lines(player));
    }

    private static IEnumerator AtTheTent(Player player)
    {
        yield return player.Settle();
        var quest = DesignIds.Of("BellwetherTop/Tent");
        var tent = player.ObjectOf(DesignIds.Of("BellwetherTop/Site")).Transform;
        // The view starts 15 units beside the tent, so that the final position depends on the chat
        // moving it and not on where the camera happened to be.
        yield return player.LookAt(tent.Position + new Vector3(15, 0, 0));
        var design = player.Zone.GameDesign;
        var lastWords = design.DialogConfigs.Get(design.BaseQuestGd.QuestDialogs.TryGet(quest)!.Value.CompleteDialogKey).Messages;
        player.Arrange(game => game.DialogLogic.ScheduleDialog(quest, new ZoneDialogChapter { Messages = lastWords }));
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Wait(1);
        yield return player.Picture("dialog-tent");
        // The tent must stand between a tenth and a half of the width, which is pixel 128 to 640
        // in a window of 1280. Further right it would come under the card.
        Assert.InRange(player.PlaceOf(tent.Position).X / Window.Size.X, 0.1f, 0.5f);
    }

    private static IEnumerator AwayFromHome(Player player)
    {
        yield return player.Travel(EntityIdConstants.StageC1S1);
        yield return player.Settle();
        // Takes an active quest that belongs to the home stage while the player is elsewhere.
        // First throws if there is none, so the setup must leave a home quest active.
        var quest = player.Quests.GetAllActiveQuests(sort: false, excludeHidden: true)
            .First(quest => player.Quests.GetQuestStageId(quest) == EntityIdConstants.HomeStage);
        player.Arrange(game => game.DialogLogic.ScheduleDialog(quest, Chapter(Wilma)));
        // Nothing happening can't be awaited, so a fixed three seconds are given for a wrong chat
        // to appear. The same queued dialog must then open after the journey home, without being
        // scheduled again.
        yield return player.Wait(3);
        Assert.True(player.IsInMainHud);

        yield return player.Travel(EntityIdConstants.HomeStage);
        yield return player.UntilOpen<DialogScreenView>();
    }

    private static IEnumerator Chapters(Player player)
    {
        // StartStep counts chapters from 0, so 1 begins at the second. The first chapter is shown
        // whole as one bubble of three lines, followed by the first message of the second: 3, 1.
        Open(player, "DialogScreenView", new DialogScreenView.DialogUIData(
            [Chapter(Wilma, Wilma, Wilma), Chapter(PlayerCharacter, PlayerCharacter, Wilma, PlayerCharacter, Wilma)], Stages,
                StartStep: 1));
        yield return player.UntilOpen<DialogScreenView>();
        Assert.Equal([3, 1], Lines(player));
        yield return player.Click<DialogScreenView>("SkipButton");
        yield return player.Wait(0.6f);
        // Skipping adds the rest of the second chapter. Its two opening messages join in one
        // bubble, then the speakers alternate: 2, 1, 1, 1 behind the earlier 3.
        Assert.Equal([3, 2, 1, 1, 1], Lines(player));
        var chat = player.Screen<DialogScreenView>();
        Assert.True(chat.ScrollRect.Shows((Rectangle)chat.DialogHolder.Children[^1].Transform));
    }

    private static IEnumerator Landmark(Player player)
    {
        player.Arrange(game => game.DialogLogic.ScheduleDialog(DesignIds.Of("Home/Windmill"), Chapter(Wilma)));
        yield return player.UntilOpen<DialogScreenView>();
        var chat = player.Screen<DialogScreenView>();
        Assert.Equal("Level 1 of 5", chat.Description.Text);
        var card = chat.DialogHolder.GetInChildren<DialogUpgradeView>()!;
        // The step can't be paid for yet, so the card offers to show where the material comes from
        // instead.
        Assert.False(card.CompleteButton.Interactable);
        yield return player.Wait(0.5f);
        yield return player.Picture("dialog-landmark");
        yield return player.Click(card.ShowMeButton);
        yield return player.UntilMainHud();
        yield return player.Wait(1);
        // Single demands exactly one marker after the chat has closed. Its object is then looked
        // up in the loot tables, so any source that yields wood logs is accepted, not one fixed
        // object.
        var source = player.Zone.ZoneType.Get(player.Markers.Keys.Single());
        Assert.Contains(player.Zone.GameDesign.CollectableLoot.Get(source).Loot, loot => loot.Resource == WoodLogs);

        player.Give(WoodLogs, 2);
        player.Arrange(game => game.DialogLogic.ScheduleDialog(DesignIds.Of("Home/Windmill"), Chapter(Wilma)));
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Wait(0.5f);
        yield return player.Click(player.Screen<DialogScreenView>().DialogHolder.GetInChildren<DialogUpgradeView>()!.GoToMergeBoardButton);
        yield return player.UntilClosed<DialogScreenView>();
        // The merge board must follow the chat directly. A quest button here would mean that the
        // HUD came back in between.
        Assert.False(player.IsOpen<QuestHUDButton>());
        yield return player.UntilOpen<MergeTwoGameView>();
        yield return player.Wait(1);
        yield return player.CloseBench();

        var mill = player.Services.ZoneInfoService.Stage.VisualProgressionBuildingInfo;
        // Progress is read before the costs are given and the button is clicked, so that the wait
        // below can notice any change from it.
        var before = mill.GetStepProgress(PGB_Feedmill);
        foreach (var cost in mill.GetNextStepCost(PGB_Feedmill))
            player.Give(cost.ZoneType, cost.Value);
        player.Arrange(game => game.DialogLogic.ScheduleDialog(DesignIds.Of("Home/Windmill"), Chapter(Wilma)));
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Wait(0.5f);
        yield return player.Click(player.Screen<DialogScreenView>().DialogHolder.GetInChildren<DialogUpgradeView>()!.CompleteButton);
        yield return player.Until(() => mill.GetStepProgress(PGB_Feedmill) != before, seconds: 5);
        yield return player.Settle();

        // Cuts the design down to the levels already reached, so that no next step remains: at
        // level 2, [..2] keeps the entries 0 and 1. The chat must then show the completion card in
        // place of the upgrade card.
        player.Redesign(design => design.ConstructionLevelsWithStepsConfig, PGB_Feedmill,
            config => config with { Levels = config.Levels[..(int)mill.GetLevel(PGB_Feedmill)] });
        player.Arrange(game => game.DialogLogic.ScheduleDialog(DesignIds.Of("Home/Windmill"), Chapter(Wilma)));
        yield return player.UntilOpen<DialogScreenView>();
        yield return player.Wait(0.5f);
        var whole = player.Screen<DialogScreenView>().DialogHolder.GetInChildren<DialogStepCompleteView>()!;
        Assert.Contains(UiLoca.NameOf(PGB_Feedmill), whole.CompletedText.GetTranslatedText());
        yield return player.Picture("dialog-landmark-whole");
    }

    private static IEnumerator Talk(Player player)
    {
        var wilma = DesignIds.Of("Home/Wilma");
        var mill = player.ObjectOf(player.EntitiesOf(FeedMill)[0]);
        var remarks = new List<string>();
        player.Services.MessageHub.Subscribe<ShowNotificationTextEvent>(remark => remarks.Add(remark.Text), player);
        yield return player.Click(wilma);
        yield return player.UntilOpen<NpcDialogView>();
        yield return player.Wait(0.5f);
        var dialog = player.Screen<NpcDialogView>();
        Assert.Equal("NpcDialogs.WilmaGreets", dialog.DialogText.Key);
        yield return player.Picture("dialog-npc");
        yield return player.Click(dialog.Continue);
        yield return player.Click(dialog.Okay);
        // The view fetched at the greeting is read again after both clicks, and must hold the
        // second text by then.
        Assert.Equal("NpcDialogs.WilmaExplains", dialog.DialogText.Key);

        yield return player.UntilOpen<QuestHUDButton>();
        yield return player.Click(wilma);
        yield return player.Until(() => remarks.Count > 0);
        // Comparing the whole list also shows that the introduction itself sent no notification,
        // since the subscription began before the first click.
        Assert.Equal([Loca.GetText("NpcDialogs.Wilma.remark1")], remarks);
        yield return player.Wait(2);
        Assert.True(mill.LoadedView!.Get<NpcBuildingView>()!.NpcAnimator == null, "The apprentice still greets before the feed mill.");
    }

    private static IEnumerator Bubble(Player player)
    {
        string[] keys = ["NpcDialogs.Wilma.remark1", "NpcDialogs.Wilma.remark2", "NpcDialogs.Wilma.remark3"];
        Open(player, "NpcSpeechbubbleView", new NpcDialogViewData
        {
            Npc = NPC_Productions_Weaver_F,
                Dialog = [.. keys.Select(key => new DialogPart { TranslatedText = new TranslatedText(key, "") })],
        });
        yield return player.UntilOpen<NpcSpeechbubbleView>();
        var bubble = player.Screen<NpcSpeechbubbleView>();
        yield return player.Wait(0.5f);
        var farmer = player.Services.GameWorldReferenceService.PlayerCharacter!.Transform.Position;
        // The bubble hangs on the player character although the data name an NPC. Its anchor may
        // differ by at most 2 pixels from the character's place plus the view's own offset.
        Assert.InRange(Vector2.Distance(Player.PlaceOf(bubble.SpeechBubbleRight), player.PlaceOf(farmer + bubble.TargetOffset)), 0, 2);
        yield return player.Picture("dialog-bubble");
        // One key press must move on by exactly one text. If a press counted twice, the second
        // round would already find the third key; the press after the last text closes the bubble.
        foreach (var key in keys)
        {
            Assert.Equal(key, bubble.RightDialogText.Key);
            player.Robot.Hit(KeyCode.Escape);
            yield return player.Wait(0.1f);
        }

        yield return player.UntilClosed<NpcSpeechbubbleView>();
    }

    private static void Open(Player player, string view, IUiData data) =>
        player.Publish(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(view), data));

    /// <summary>
    /// Makes one message per speaker, in order. The texts run through remark1 to remark4 and then
    /// repeat, so the fifth message has remark1 again (4 % 4 + 1). Neighbours with the same speaker
    /// are what the chat joins into one bubble.
    /// </summary>
    private static ZoneDialogChapter Chapter(params Key[] speakers) => new()
    {
        Messages = [.. speakers.Select((speaker, i) => new ZoneDialogMessage { Speaker = speaker, Text = $"NpcDialogs.Wilma.remark{i % 4 + 1}" })],
    };

    /// <summary>Returns the number of messages in each bubble.</summary>
    private static int[] Lines(Player player) => [.. player.Screen<DialogScreenView>().DialogHolder.GetAllInChildren<DialogMessageView>()
        .Select(bubble => bubble.SceneObject.GetAllInChildren<DialogLineView>().Count)];
}
