using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class HudTests
{
    private static readonly PlaySetup WithEveryButton = new()
    {
        NewGame = game => game.Player.UnlockedFeatures =
        [
            .. game.Player.UnlockedFeatures.Union(
                [WorldMapFeature, MoveModeFeature, VisualProgressionFeatureUnlock, InventoryFeature, MergeTwoShopFeature]),
        ],
    };

    [Fact]
    public void The_loading_screen_gives_way_to_the_farm_and_shows_another_hint_next_time()
    {
        Player.Play(Script, new PlaySetup { WaitsForGame = false, IsInAlbum = false });

        static IEnumerator Script(Player player)
        {
            yield return player.UntilOpen<LoadingScreen>();
            yield return player.Until(() => player.Screen<LoadingScreen>().Progress > 0);
            yield return player.Picture("loading");
            yield return player.UntilMainHud();
            Assert.False(player.IsOpen<LoadingScreen>());
            var hint = HintSeen();

            player.Publish(new RestartGameAction());
            yield return player.UntilOpen<LoadingScreen>();
            yield return player.UntilMainHud();
            Assert.NotEqual(hint, HintSeen());
            Assert.Contains(nameof(HudProfileView), player.OpenViews);

            int HintSeen() => player.Services.LocalPersistenceService.GetInt("LoadingScreenHintIndex", -1);
        }
    }

    [Fact]
    public void During_an_event_the_loading_hint_leaves_the_subject_of_its_picture_free()
    {
        Player.Play(Script, new()
        {
            AfterQuest = "MendWindmill", Level = 12, Events = [GameFeatureFlags.MULTI_STAGE_EVENT],
            Date = Player.DayOf(MultiStageEvent, day: 1), WaitsForGame = false,
        });

        static IEnumerator Script(Player player)
        {
            yield return player.Until(() => player.IsInActiveZone);
            foreach (var (width, height) in new[] { (1280, 720), (720, 1280) })
            {
                player.Robot.Resize(width, height);
                player.Services.LoadingScreenService.ShowLoadingScreen(LoadingCategory.InitialBoot);
                yield return player.Wait(0.5f);
                yield return player.Picture($"loading-event-{width}");
                var hint = player.Screen<LoadingScreen>().SceneObject.GetAllInChildren<LocalizedMeshText>()
                    .Single(static text => text.SceneObject.Name == "_loadingHintText");
                Assert.InRange(Player.PlaceOf(hint.SceneObject).Y, height / 2, height);
                player.Services.LoadingScreenService.CloseLoadingScreen();
                yield return player.Wait(0.5f);
            }
        }
    }

    [Fact]
    public void Every_button_leads_away_and_back_to_a_whole_hud()
    {
        Player.Play(Script, WithEveryButton);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            var whole = Elements(player);
            string[] buttons =
            [
                "HudProfileView", "QuestHUDButton", "EnergyBarHudView", "HudShopView", "HudSettingsView", "HudMapButton", "HudBuildButton",
                "HudMoveButton", "HudStorageButton", "HudMergeTwoButtonView", "HudAvatarButton",
            ];
            foreach (var button in buttons)
            {
                yield return player.ClickHud(button);
                yield return player.Until(() => !player.IsInMainHud, what: $"{button} to lead somewhere");
                yield return player.Wait(1);
                Assert.DoesNotContain("HudMapButton", player.OpenViews);
                yield return player.Escape();
                yield return player.UntilMainHud();
                Assert.Equal(whole, Elements(player));
            }
        }
    }

    [Fact]
    public void Escape_on_the_farm_asks_whether_to_quit_and_Return_stays()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            foreach (var way in new[] { "CancelButton", "CloseButton", null })
            {
                yield return player.Escape();
                yield return player.UntilOpen<ExitGameView>();
                if (way == null)
                    yield return player.Picture("exit");
                yield return way == null ? player.Escape() : player.Click<ExitGameView>(way);
                yield return player.UntilMainHud();
                Assert.False(player.IsOpen<ExitGameView>());
            }

            yield return player.Escape();
            yield return player.UntilOpen<ExitGameView>();
            player.Robot.Hit(KeyCode.Enter);
            yield return player.UntilMainHud();
        }
    }

    [Theory, InlineData(KeyCode.Enter), InlineData(KeyCode.Escape)]
    public void A_notice_takes_the_keys_from_the_card_behind_it(KeyCode key)
    {
        Player.Play(Script);

        IEnumerator Script(Player player)
        {
            yield return player.Escape();
            yield return player.UntilOpen<ExitGameView>();
            player.Services.SystemPopupService.OpenNoticePopup("ui.save.restored");
            yield return player.UntilOpen<GenericPopupView>();
            yield return player.Wait(0.5f);
            player.Robot.Hit(key);
            yield return player.UntilClosed<GenericPopupView>();
            yield return player.Wait(0.5f);
            Assert.True(player.IsOpen<ExitGameView>());
        }
    }

    [Fact]
    public void Nothing_overlaps_or_leaves_the_window_at_home_or_away()
    {
        Player.Play(Script, WithEveryButton);

        static IEnumerator Script(Player player)
        {
            yield return player.ClickHud("HudExtraButton");
            yield return InAllWindows("hud");
            yield return player.Travel(EntityIdConstants.StageC1S1);
            yield return InAllWindows("hud-away");
            yield return player.ClickHud(nameof(HomeStageButtonView));
            yield return player.UntilOpen<LoadingStagesScreenView>();
            var cover = player.Screen<LoadingStagesScreenView>().Animator.Get<CanvasGroup>()!;
            yield return player.Until(() => cover.Alpha > 0.95f);
            yield return player.Picture("journey");
            yield return player.UntilClosed<LoadingStagesScreenView>();
            Assert.Equal(EntityIdConstants.HomeStage, player.CurrentStage);
            Assert.DoesNotContain(nameof(HomeStageButtonView), player.OpenViews);

            IEnumerator InAllWindows(string picture)
            {
                foreach (var (width, height) in new[] { (400, 860), (960, 720), (1280, 720) })
                {
                    player.Robot.Resize(width, height);
                    yield return player.Wait(1);
                    yield return player.Picture($"{picture}-{width}");
                    AssertApart([.. player.Services.HudDock.Slots.Select(static slot => (Rectangle)slot.Transform)]);
                }
            }
        }
    }

    [Fact]
    public void Folded_buttons_take_no_room_from_arrows()
    {
        Player.Play(Script, WithEveryButton);

        static IEnumerator Script(Player player)
        {
            player.Robot.Resize(960, 1080);
            yield return player.Wait(1);
            var dock = player.Services.HudDock;
            var folded = dock.Slots.Where(static slot => slot.Place == HudPlace.Extra).ToList();
            Assert.Contains(folded, IsFree);
            yield return player.ClickHud("HudExtraButton");
            yield return player.Wait(1);
            Assert.DoesNotContain(folded, IsFree);

            bool IsFree(HudSlot slot) => !dock.CoversPixel(Player.PlaceOf(slot.SceneObject));
        }
    }

    [Fact]
    public void A_button_that_a_lesson_keeps_shut_is_still_pale_when_it_comes_back()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            player.Services.InputRestrictionService.WhitelistObjects(new() { UiInteraction = AllowedPlayerInput.Specified });
            yield return player.Wait(1);
            Assert.InRange(Opacity(), 0.1f, 0.5f);
            yield return player.ClickHud("HudSettingsView");
            yield return player.UntilOpen<SettingsView>();
            yield return player.UntilClosed<HudMergeTwoButtonView>();
            player.Screen<SettingsView>().CloseView();
            yield return player.UntilOpen<HudMergeTwoButtonView>();
            yield return player.Wait(1);
            Assert.InRange(Opacity(), 0.1f, 0.5f);

            float Opacity() =>
                player.Screen<HudMergeTwoButtonView>().SceneObject.GetInChildren<HudSlot>()!.Get<CanvasGroup>()?.Alpha ?? 1;
        }
    }

    [Fact]
    public void The_buttons_come_in_from_the_edges_and_are_never_drawn_in_the_middle()
    {
        Player.Play(Script, new PlaySetup { WaitsForGame = false });

        static IEnumerator Script(Player player)
        {
            var strays = new List<string>();
            Frame.Drawn += Look;
            yield return player.UntilMainHud();
            Frame.Drawn -= Look;
            Assert.Empty(strays);

            void Look() => strays.AddRange(
                from slot in LoadedScenes.FindAll<HudSlot>()
                where slot.IsRunning && Vector2.Distance(Player.PlaceOf(slot.SceneObject), Window.Size / 2) < 100
                select slot.SceneObject.ScenePath);
        }
    }

    [Fact]
    public void All_events_find_room_in_a_slim_window_and_what_a_stage_counts_shows_beside_them()
    {
        Player.Play(Script, new()
        {
            AfterQuest = "MendWindmill", Level = 20, WaitsForGame = false, Date = Player.DayOf(MultiStageEvent, day: 4), Events = Player.DatedEvents,
        });

        static IEnumerator Script(Player player)
        {
            player.Robot.Resize(720, 1280);
            yield return ShowAll(player);
            Assert.InRange(player.Services.HudDock.Slots.Count(static slot => slot.Place == HudPlace.Right), 6, 12);
            yield return player.Picture("hud-events");
            var seen = player.Services.HudDock.Slots.Where(static slot => slot.Place != HudPlace.Extra);
            AssertApart([.. seen.Select(static slot => (Rectangle)slot.Transform)]);

            yield return player.ClickHud("HudExtraButton");
            yield return player.Wait(1);
            yield return player.Picture("hud-events-unfolded");
            AssertApart([.. player.Services.HudDock.Slots.Select(static slot => (Rectangle)slot.Transform)]);

            yield return player.Travel(EntityIdConstants.StageC1S1);
            player.Robot.Resize(1280, 720);
            yield return ShowAll(player);
            Rectangle[] buttons = [.. player.Services.HudDock.Slots.Where(static slot => slot.Place == HudPlace.Right)
                .Select(static slot => (Rectangle)slot.Transform)];
            var places = buttons.Select(static button => button.AnchoredPosition.X).ToList();
            Assert.True(places.Max() - places.Min() > buttons[0].Size.X, "All buttons are in one column.");
            var counters = LoadedScenes.FindAll<StageProgressButton>().ToList();
            counters.ForEach(static counter => counter.ShowAdvance(Key.Wheat, 1, 3));
            yield return player.Wait(0.5f);
            yield return player.Picture("hud-counted");
            foreach (var bar in counters.Select(static counter => Player.AreaOf((Rectangle)counter.NotificationAnimation.Transform)))
                Assert.DoesNotContain(buttons, button => Player.AreaOf(button).Overlaps(bar));
        }

        // This shows everything that the calendar and the shop can have at the same time.
        static IEnumerator ShowAll(Player player)
        {
            yield return player.Until(() => player.IsInActiveZone);
            while (!player.IsInMainHud)
                yield return player.Escape();
            var edge = LoadedScenes.FindAll<HudSlot>(includeInactive: true).Where(static slot => slot.Place == HudPlace.Right);
            edge.Take(8).ToList().ForEach(static slot => slot.SceneObject.ActiveSelf = true);
            yield return player.Wait(1);
        }
    }

    [Fact]
    public void Each_type_of_stage_has_its_own_elements()
    {
        Player.Play(Script, WithEveryButton with
        {
            Login = login => login with { OverrideFeatureFlags = new() { [nameof(GameFeatureFlags.RIFTS)] = true } },
        });

        static IEnumerator Script(Player player)
        {
            string[] watched = ["HomeStageButtonView", "QuestHUDButton", "HudMapButton", "HudBuildButton"];
            (ZoneStageType Type, string[] Shown)[] stages =
            [
                (ZoneStageType.Exploration, watched[..3]), (ZoneStageType.TimedStage, watched[..3]),
                (ZoneStageType.MazeEventStage, watched[..3]), (ZoneStageType.MultiStageEventStage, watched[..3]),
                (ZoneStageType.ProceduralStage, watched[..3]), (ZoneStageType.RiftTreasureStage, []),
                (ZoneStageType.TileEventStage, watched[..1]), (ZoneStageType.Event, watched[..1]), (ZoneStageType.NotUsed, watched[..1]),
            ];
            yield return player.Travel(EntityIdConstants.StageC1S1);
            // Elements of events are left out, because they need an active event.
            foreach (var element in player.Services.HudWires.Elements.Where(element => !watched.Contains(element.View.Name)))
                element.When(static () => false);
            foreach (var (type, shown) in stages)
            {
                yield return player.Escape();
                Pretend(player, type);
                yield return player.Escape();
                yield return player.UntilMainHud();
                Assert.Equal(shown, watched.Intersect(player.OpenViews));
            }
        }
    }

    [Fact]
    public void A_stage_whose_feature_is_off_sends_the_player_home()
    {
        Player.Play(Script, new PlaySetup
        {
            Login = login => login with { OverrideFeatureFlags = new() { [nameof(GameFeatureFlags.RIFTS)] = false } },
        });

        static IEnumerator Script(Player player)
        {
            yield return player.Travel(EntityIdConstants.StageC1S1);
            yield return player.Escape();
            var real = Pretend(player, ZoneStageType.ProceduralStage);
            yield return player.Escape();
            yield return player.UntilOpen("KickOutOfStageView");
            player.Services.ZoneInfoService.Player = real;
            yield return player.Click<GenericPopupView>("GreenButton");
            yield return player.Until(() => player.CurrentStage == EntityIdConstants.HomeStage && player.IsInMainHud);
        }
    }

    [Fact]
    public void The_counters_follow_the_purse_and_a_lone_energy_tells_when_it_grows()
    {
        Player.Play(Script, new PlaySetup
        {
            NewGame = game => game.Player.StorageContent = [new ZoneIntData(Wheat, 3)],
            IsInAlbum = false,
        });

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            var coins = player.Screen<HudSoftCurrencyView>().SoftCurrencyPanelProgress.Text!;
            var purse = player.Services.ZoneInfoService.Player.SoftCurrency;
            var before = coins.Text;
            Assert.Equal($"{purse.GetAmount()}", before);
            player.Publish(new ZoneMarketSellItemsAction { Items = new ZoneIntData(Wheat, 3) });
            yield return player.Wait(0.3f);
            Assert.Equal(before, coins.Text);
            yield return player.Until(() => coins.Text == $"{purse.GetAmount()}" && coins.Text != before, seconds: 4);

            var bar = player.Screen<EnergyBarHudView>();
            bar.EnergyViewService = Bent.Of(bar.EnergyViewService, (nameof(IEnergyViewService.GetMissingEnergy), _ => 5));
            foreach (var (withMergeEnergy, showsTimer) in new[] { (true, false), (false, true) })
            {
                bar.SetInitialData(new EnergyBarHudView.UiData(withMergeEnergy, ShowExplorationEnergy: true));
                yield return player.Wait(0.5f);
                Assert.Equal(showsTimer, bar.ExplorationEnergyView.EnergyCooldownView.IsRunning);
            }

            yield return player.Picture("energy-timer");
        }
    }

    private static void AssertApart(Rectangle[] elements)
    {
        var window = Window.Size / elements[0].SceneObject.GetInParents<UiCanvas>()!.ScaleFactor;
        foreach (var one in elements)
        {
            var beyond = Vector2.Abs(one.AnchoredPosition - window / 2) + one.Size / 2 - window / 2;
            Assert.True(beyond is { X: < 0, Y: < 0 }, $"{one.SceneObject.ScenePath} leaves the window.");
            foreach (var other in elements.Where(other => other != one))
            {
                var gap = Vector2.Abs(one.AnchoredPosition - other.AnchoredPosition) - (one.Size + other.Size) / 2;
                Assert.True(gap.X > 0 || gap.Y > 0, $"{one.SceneObject.ScenePath} lies on {other.SceneObject.ScenePath}.");
            }
        }
    }

    private static string[] Elements(Player player) => [.. player.OpenViews.Order()];

    /// <returns>The real data of the player, with which the test can replace the changed ones again.</returns>
    private static IZonePlayerInfo Pretend(Player player, ZoneStageType type)
    {
        var real = player.Services.ZoneInfoService.Player;
        var stage = Bent.Of(real.Stage, (nameof(IZoneStageInfo.GetStageType), _ => type));
        player.Services.ZoneInfoService.Player = Bent.Of(real, (nameof(IZonePlayerInfo.Stage), _ => stage));
        return real;
    }
}
