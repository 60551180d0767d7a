using Pallmere.Content.People;
using Pallmere.Content.Story;
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

/// <summary>Tests the clips and conditions that no tutorial uses yet, one after the other on the real farm.</summary>
public sealed class ClipTests
{
    private static readonly EntityId Wilma = DesignIds.Of("Home/Wilma"), Store = DesignIds.Of("Home/Barn"),
        Lawn = DesignIds.Of("Home/Stray chest 1"), Farmer = EntityIdConstants.PlayerCharacter;

    private static readonly UiReferenceKey QuestButton = new(UIQuestButton), BuildButton = new(UIBuildButton);

    [Fact]
    public void Clips_do_what_they_say_and_conditions_wait_for_their_own_deed()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "MendWindmill" });

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            yield return Conditions(player);
            yield return Characters(player);
            yield return Scenery(player);
            yield return Screens(player);
            yield return Pointers(player);
        }
    }

    private static IEnumerator Conditions(Player player)
    {
        var game = new Screenplay().Build("Conditions").Get<TutorialServiceLocator>()!;
        var weed = player.NearestOf(ZoneArchetype.Collectable)[0];
        var mill = player.EntitiesOf(FeedMill)[0];
        var silo = DesignIds.Of("Home/Silo");
        yield return Completes(new WorldObjectByReferenceIdClickedCondition(Store), () => Look(silo), () => Look(Store));
        yield return Completes(new WorldObjectByTypeClickedCondition(Silo), () => Look(Store), () => Look(silo));
        yield return Completes(new WorldObjectSelectedCondition(weed), () => Look(silo), () => player.Click(weed));

        yield return Completes(new ButtonClickedCondition(BuildButton), () => Look(silo), () => player.ClickHud("HudBuildButton"));
        yield return player.UntilOpen<MarketScreenView>();
        yield return player.Escape();
        var card = new UiReferenceKey(UIMarketItem, TypeFilter: Bakery);
        yield return Completes(
            new UiReferenceExistsCondition(card), () => Look(silo), () =>
                player.OpenBuildMenu(MarketScreenView.TabType.ProductionBuildings));
        player.Publish(new UiHudStateEvents.ReturnToMainHudScreenCommand());
        yield return player.UntilMainHud();

        player.Give(Wheat, 2);
        player.Give(Plank, 1);
        yield return player.Open<StorageScreenView>(silo);
        var tab = player.Screen<StorageScreenView>().TabButtons[1].Toggle;
        var tabKey = new UiReferenceKey(Barn);
        tab.SceneObject.Add<UiDynamicReferenceComponent>().Reference = tabKey;
        var chosen = CombinedCondition.All(new ToggleChangedCondition(tabKey), new ToggleIsCurrentlyActiveCondition(tabKey));
        yield return Completes(chosen, () => player.Wait(0.5f), () => player.Click(tab));
        yield return player.Escape();
        yield return player.UntilMainHud();

        var making = new ActionOfTypePerformedCondition<ZoneProductionStartAction>(FeedMill);
        yield return Completes(making, () => player.Open<ProductionScreenView>(mill), () => player.StartRecipe(ChickenFeed));
        yield return player.Escape();
        yield return Completes(
            new BuildingHasInStockCondition(mill, new(ChickenFeed, 1)), () => player.Wait(1), () => player.Skip(TimeSpan.FromMinutes(1)));

        var bush = player.NearestOf(ZoneArchetype.Collectable).First(id => game.DistanceFromPlayerTo(id) > 4);
        var arrival = CombinedCondition.All(
            new ArrivedAtBuildingCondition(player.TypeOf(bush)), new DestinationReachedCondition(bush, radius: 3),
            new ObjectInRangeCondition(player.TypeOf(bush), distance: 3), new EntitiesAvailableInGameWorld(bush));
        yield return Completes(arrival, () => player.Wait(1), () => player.Clear(bush));
        yield return player.Until(() => player.IsFarmerIdle);
        yield return player.Settle();

        IEnumerator Look(EntityId store)
        {
            yield return player.UntilMainHud();
            yield return player.Open<StorageScreenView>(store);
            yield return player.Escape();
            yield return player.UntilMainHud();
        }

        IEnumerator Completes(BaseCompleteCondition condition, Func<IEnumerator> anotherDeed, Func<IEnumerator> itsDeed)
        {
            condition.Init(game);
            yield return anotherDeed();
            Assert.False(condition.IsCompleted(), condition.GetType().Name);
            yield return itsDeed();
            yield return player.Until(condition.IsCompleted, seconds: 10, what: condition.GetType().Name);
            condition.Uninit();
        }
    }

    private static IEnumerator Characters(Player player)
    {
        var wilma = player.ObjectOf(Wilma).SceneObject;
        var body = wilma.GetInChildren<Animator>()!;
        var gaze = wilma.GetInChildren<LookAtTargetController>()!;
        var lawn = TutorialTimelineUtils.GetEntityPosition(
            player.Services.ZoneInfoService, player.Services.GameWorldReferenceService, Lawn, default, default);
        var barn = player.ObjectOf(Store).Transform.Position;
        yield return Brings(player, () => IsAt(lawn) && Faces(barn), new TimelineAIMoveToPositionAsset
        {
            NPCReference = Wilma, Target = Lawn, FaceTargetAfterReachedPosition = true, FaceTargetReference = Store, MaxAngleThreshold = 5,
        });
        yield return Brings(player, () => Faces(wilma.Transform.Position + lawn - barn), new TimelineAiFacesTargetAsset
        {
            NPCReference = Wilma, FaceDirection = true, FaceTargetDirection = lawn - barn, MaxAngleThreshold = 5,
        });
        yield return Brings(player, () => IsAt(player.FarmerPlace) && Faces(lawn), new TimelineAIMoveToPositionAsset
        {
            NPCReference = Wilma, Target = Farmer, TeleportToTarget = true, SetRotationWithTeleport = true,
            FaceMarkerAfterReachedPosition = true, FaceMarkerEntityReference = Lawn,
        });
        yield return Brings(player, () => Vector3.Distance(wilma.Transform.Position, lawn) < 3, new TimelineAIIdleAsset
        {
            AgentReference = Wilma, IdleAtPosition = true, IdlePosition = lawn, IdleRadius = 1, MinIdleTime = 0.1f, MaxIdleTime = 0.2f,
        });
        yield return Brings(player, () => Faces(player.FarmerPlace),
            new TimelineAIIdleAsset { AgentReference = Wilma },
            new TimelineAiFacesPlayerAsset { NPCReference = Wilma, MaxAngleThreshold = 5 });
        yield return Brings(player, () => body.Current!.Name == nameof(HumanActivity.Wave),
            new TimelineAIAnimationAsset { AgentReference = Wilma, AnimationAction = Waving });
        yield return Brings(player, () => gaze.Target?.SceneObject.GetInParents<WorldObjectComponent>()?.SceneObject == player.Farmer
            && !player.Services.CharacterLookAtService.AllowPickingTargets,
            new TimelineAILookAtActivationAsset { AllowPickingRandomLookAtTargets = false },
            new TimelineAILookAtTargetAsset { CharacterId = Wilma, TargetId = Farmer, Duration = 5 });

        var jig = new AnimationClip { Name = "Jig", Length = 1, Loops = true };
        Catalogue.Add("Clips/Jig", () => jig);
        yield return Shows(player, () => body.Current!.Name == HumanAnimator.CustomState,
            new PlayCustomAnimationAsset { TargetReference = Wilma, AnimationClipReference = new() { GUID = "Clips/Jig" } });

        var agent = wilma.Get<AiAgentStateChart>()!;
        agent.TriggerTimeLineReturnToParkPosition();
        Assert.True(wilma.Transform.Position.Length() > 1000);
        yield return Brings(
            player, () => IsAt(lawn), new TimelineAIMoveToPositionAsset { NPCReference = Wilma, Target = Lawn, TeleportToTarget = true });

        // A character that was walking somewhere else stays where the cinematic needs it.
        yield return Brings(player, () => !IsAt(lawn), new TimelineAIMoveToPositionAsset { NPCReference = Wilma, Target = Store });
        yield return Brings(
            player, () => IsAt(lawn), new TimelineAIMoveToPositionAsset { NPCReference = Wilma, Target = Lawn, TeleportToTarget = true });
        yield return player.Wait(3);
        Assert.True(IsAt(lawn));

        bool IsAt(Vector3 place) => Vector3.Distance(wilma.Transform.Position, place) < 1.5f;

        bool Faces(Vector3 place) => VectorMaths.Angle(wilma.Transform.Forward, (place - wilma.Transform.Position) with { Y = 0 }) < 20;
    }

    private static IEnumerator Scenery(Player player)
    {
        var camera = player.Services.GameWorldReferenceService.GameCamera!;
        var weather = player.Services.WeatherEffectsService;
        var effects = player.Listen<VisualEffectEvent>();
        var zoom = camera.UserZoomDistance;
        yield return Brings(player, () => camera.CurrentCameraDistance == zoom + 5,
            new TimelineCameraControlAsset { MoveCamera = false, ZoomCamera = true, Setting = new() { CameraDistance = zoom + 5 } });
        yield return Brings(player, () => camera.CurrentCameraDistance == zoom, new TimelineCameraRestoreUserZoomAsset());
        yield return player.Wait(2);
        var rest = camera.Camera.Transform.Position;
        yield return Brings(player, () => Vector3.Distance(camera.Camera.Transform.Position, rest) > 0.02f, new TimelineCameraShakeAsset());
        yield return Brings(player, () => camera.Mode == GameCamera.CameraMode.MoveMode,
            new TimelineCameraSwitchAsset { CameraMode = GameCamera.CameraMode.MoveMode });
        camera.ActivateBuildModeCamera();
        yield return Shows(
            player, () => !camera.Camera.SceneObject.ActiveSelf, new TimelineCameraActivationAsset { CameraTag = Camera.MainTag });

        yield return Brings(
            player, () => weather.GetActiveWeatherCondition() == NewKeys.Frost, new TimelineWeatherAsset { Weather = NewKeys.Frost });
        var barn = player.ObjectOf(Store);
        yield return Brings(player, () => effects.Exists(effect => effect.PositionOffset == barn.Transform.Position),
            new TimelineVisualEffectSpawnAsset { Definition = Content.World.VisualEffects.Clods, TargetEntity = Store });
        var fade = player.ObjectOf(Wilma).SceneObject.GetInChildren<FadeObjectView>()!;
        yield return Brings(
            player, () => fade.GetOpacity() == 0.5f, new TutorialFadeObjectAsset { EntityId = Wilma, Opacity = 0.5f, Duration = 0.3f });

        var music = player.Services.AudioService.DefaultMusic!;
        var chime = new Sound(music);
        var tune = new Sound(music);
        yield return Brings(player, () => chime.Plays == 1, new TimelinePlayAudioAsset { AudioContainer = chime });
        yield return Brings(player, () => tune.Plays == 1, new TimelinePlayMusicAsset { MusicContainer = tune });

        var set = new SceneAssetReference { GUID = "Scenes/Film set" };
        var sideShow = new SequenceAsset { Tracks = [new SequenceTrack { Clips = [new(0, 5, new Pause())] }] };
        Catalogue.Add(
            set.GUID, () => new Template(() => new SceneObject("Film set").Add(new SequencePlayer { Sequence = sideShow }).SceneObject));
        yield return Brings(player, () => LoadedScenes.Find("Film set") != null, new TimelineLoadSceneAsset { Scene = set });
        yield return Brings(player, () => LoadedScenes.Find("Film set")!.Get<SequencePlayer>()!.Time > 0,
            new TriggerTimelineAsset { DirectorName = "Film set" });
        yield return Brings(player, () => LoadedScenes.Find("Film set") == null, new TimelineUnloadSceneAsset { Scene = set });
    }

    private static IEnumerator Screens(Player player)
    {
        var quests = UiViewTypes.Get(nameof(QuestOverviewView));
        var storage = UiViewTypes.Get(nameof(StorageScreenView));
        yield return Brings(player, player.IsOpen<QuestOverviewView>, new TimelineAssureUiOpenedAsset { WindowToBeOpened = quests });
        var list = player.Screen<QuestOverviewView>();
        var other = list.Cards.First(card => card.QuestId != list.SelectedQuest).QuestId;
        yield return player.Wait(1);
        yield return Brings(player, () => list.SelectedQuest == other, new TimelineUIFocusQuestInQuestOverviewAsset { QuestId = other });
        yield return Brings(player, () => player.IsInMainHud, new TimelineOpenScreenAsset { UiViewType = quests, ShowUi = false });
        yield return Brings(player, player.IsOpen<StorageScreenView>, new TimelineOpenScreenAsset { UiViewType = storage });
        yield return player.Escape();
        yield return player.UntilMainHud();

        var button = player.Services.UiReferenceService.GetUiReference(BuildButton)!;
        yield return Brings(player, () => !button.ActiveSelf, new TimelineUIElementAsset { UIsToDeactivate = [BuildButton] });
        yield return Brings(player, () => button.ActiveSelf, new TimelineUIElementAsset { UIsToActivate = [BuildButton] });
        var notices = player.Services.NotificationService;
        yield return Brings(player, () => !notices.IsActive, new NotificationServiceTogglerAsset());
        yield return Brings(player, () => notices.IsActive, new NotificationServiceTogglerAsset { ShowNotifications = true });
        yield return Brings(player, () => player.Markers.ContainsKey(Store), new TutorialTriggerGuidance { EntityId = Store });

        player.Services.WorldObjectSelectionService.SelectGameWorldObject(Store, false);
        yield return Brings(
            player, () => !player.Services.WorldObjectSelectionService.IsSelected(Store), new DeselectGameWorldObjectAsset());

        var plots = player.Services.ZoneInfoService.Stage.FarmPlot;
        var now = player.Services.TimeService.GetDateTimeNow();
        var ripe = player.EntitiesOf(FarmPlot).First(plot => plots.GetInfo(plot, now).State == FarmPlotState.Completed);
        yield return Brings(player, () => Takes(ripe) && !Takes(Store), new RestrictInputToFarmplotAsset { ReadyForConsumption = true });
        yield return player.PlayScreenplay(new Screenplay().Do(new RestrictPlayerObjectInteractionAsset()));

        var word = player.PlayScreenplay(new Screenplay().Do(new TimelineDialogAsset
        {
            DialogUiViewType = UiViewTypes.Get(nameof(NpcDialogView)),
            Data = new() { Npc = NPC_Productions_Feedmill_F, Dialog = [new() { TranslatedText = new("NpcDialogs.Wilma.remark1", "") }] },
        }).Until(CombinedCondition.All(
            new DialogConfirmedCondition(), new NoPendingLevelUpsCondition(),
            new EventNotActiveCondition(static (farm, _) => farm.Events.HasActiveEvent(MultiStageEvent)))));
        word.MoveNext();
        yield return player.Click<NpcDialogView>(nameof(NpcDialogView.Okay));
        yield return word;
        yield return player.UntilMainHud();

        var dialog = player.Services.ZoneInfoService.GameDesign.DialogConfigs.First().KeyId;
        var chat = player.PlayScreenplay(new Screenplay()
            .Do(new TimelineQyvDialogAsset { Dialog = dialog, Topic = PGB_Feedmill }).Until(new QyvDialogConfirmedCondition()));
        chat.MoveNext();
        yield return player.ReadDialog();
        yield return chat;
        yield return player.UntilMainHud();

        bool Takes(EntityId entity) => player.Services.InputRestrictionService.IsWorldObjectInteractable(
            player.ObjectOf(entity).SceneObject.GetInChildren<AbstractClickableObject>()!, isSwipingInteraction: false);
    }

    private static IEnumerator Pointers(Player player)
    {
        var marks = player.Services.UIHighlightService;
        yield return Shows(player, () => marks.IsHighlighted(Lawn), new GameworldHighlightAsset { EntityId = Lawn });
        yield return Shows(player, player.IsOpen<TutorialCutoutMaskView>,
            new TimelineUIEncircleCutoutAsset { Reference = QuestButton, Reference2 = BuildButton, CloseOnExit = true });
        yield return Shows(
            player, player.IsOpen<TutorialHighlightView>, new TimelineUIHighlightAsset { Reference = BuildButton, TapIndicator = false });
    }

    /// <summary>Checks that the clips have an effect that wasn't there before.</summary>
    private static IEnumerator Brings(Player player, Func<bool> effect, params TutorialPlayableAsset[] clips)
    {
        Assert.False(effect(), clips[^1].GetType().Name);
        return player.PlayScreenplay(new Screenplay().Do(clips).Until(new StateCondition(_ => effect())), clips[^1].GetType().Name);
    }

    /// <summary>Checks that the effect lasts exactly as long as the clip.</summary>
    private static IEnumerator Shows(Player player, Func<bool> effect, TutorialPlayableAsset clip)
    {
        var name = clip.GetType().Name;
        var wasSeen = false;
        Assert.False(effect(), name);
        var always = new StateCondition(static _ => true);
        yield return player.PlayScreenplay(
            new Screenplay().Wait(0.5f).Lead(name, new StateCondition(_ => wasSeen |= effect()), new Cue(always, "", clip)), name);
        yield return player.Until(() => !effect(), seconds: 2, what: $"the end of {name}");
    }

    private sealed class Sound(AudioContainer recording) : AudioContainer
    {
        public int Plays { get; private set; }

        public override void Play(AudioSource? audioSource, float delay, bool loop) => Plays++;

        public override void PlayOneShot(AudioSource? audioSource, float delay, bool loop) => Plays++;

        public override AudioElement GetRandomClip()
        {
            Plays++;
            return recording.GetRandomClip();
        }
    }

    private sealed class Pause : ClipAsset
    {
        public override ClipBehaviour CreateClipBehaviour(SequencePlayer player) => new Behaviour();

        private sealed class Behaviour : ClipBehaviour;
    }
}
