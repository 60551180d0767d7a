/*
 * Drives the running game through scripts to check what floats above the world: bubbles tied to an
 * entity, paid costs, friends' portraits, and the templates and targets behind them. Each test
 * hands Player.Play an iterator, and its yields let the game run on while the script waits, looks
 * or clicks. Overlays are registered with the overlay service under an entity and a type, and the
 * same pair finds them again in GameWorldOverlayView or in the service. The scripts let frames
 * pass between a change and the look at its result.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Play.Tests;

public sealed class BubbleTests
{
    [Fact]
    public void A_bubble_follows_its_building_and_asks_for_what_the_step_needs()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "Hens" });

        static IEnumerator Script(Player player)
        {
            var overlays = player.Services.GameWorldOverlayService;
            // Listening has to start before the click further down, because the list gathers what
            // is published from here on.
            var confirmed = player.Listen<CostOverlayDeductionConfirmedEvent>();
            var site = player.EntitiesOf(Sawmill)[0];
            var anchor = player.ObjectOf(site).Transform;
            var id = new GameWorldOverlayView.OverlayId(site, GameWorldOverlayType.ConstructionStep);
            overlays.RegisterOverlay(site, anchor, id.OverlayType, VectorMaths.Up, null);
            yield return player.LookAt(anchor.Position);
            yield return player.Wait(0.5f);
            var bubble = (ConstructionStepOverlayItemView)Shown()!;
            // The amount owned is capped at the 4 logs needed: 2 logs would read "2/4", and the 9
            // given next must read "4/4", not more.
            Assert.Equal([$"{Math.Min(4, player.AmountOf(WoodLogs))}/4"], Player.TextsOf(bubble));

            player.Give(WoodLogs, 9);
            // The camera moves while the anchor stays, so the bubble must be placed anew on the
            // screen. It may be at most 1 unit from the projected point above the anchor.
            yield return player.LookAt(anchor.Position + new Vector3(3, 0, 2));
            Assert.InRange(Vector2.Distance(player.PlaceOf(anchor.Position + VectorMaths.Up), Player.PlaceOf(bubble.SceneObject)), 0, 1);
            Assert.Equal(["4/4"], Player.TextsOf(bubble));
            yield return player.Wait(0.4f);
            yield return player.Picture("bubble");

            // Moving the anchor far away must take the bubble out of the view without ending its
            // registration: bringing the anchor back is enough to show the very same instance
            // again.
            anchor.Position += new Vector3(200, 0, 0);
            yield return player.Robot.Frames(2);
            Assert.Null(Shown());
            anchor.Position -= new Vector3(200, 0, 0);
            yield return player.Wait(0.4f);
            Assert.Same(bubble, Shown());
            yield return player.Click(bubble.Elements[0].Button);
            Assert.Equal([new CostOverlayDeductionConfirmedEvent(site)], confirmed);

            var barn = player.EntitiesOf(Barn)[0];
            yield return player.LookAt(player.ObjectOf(barn).Transform.Position);
            // After the wheel turn both overlays are registered on the same barn in the same way,
            // yet they must differ: the spinner shows at a scale of about 0.55, while the other
            // type gets no item in the view.
            player.Robot.Wheel(640, 360, -60);
            yield return player.Wait(1);
            overlays.RegisterOverlay(barn, player.ObjectOf(barn).Transform, GameWorldOverlayType.WaitingSpinner, default, null);
            overlays.RegisterOverlay(barn, player.ObjectOf(barn).Transform, GameWorldOverlayType.NpcHomeNoNpcAssigned, default, null);
            yield return player.Robot.Frames(2);
            var view = player.Screen<GameWorldOverlayView>();
            Assert.InRange(view.TryGetGameWorldOverlay(new(barn, GameWorldOverlayType.WaitingSpinner))!.Transform.LocalScale.X, 0.54f, 0.56f);
            Assert.Null(view.TryGetGameWorldOverlay(new(barn, GameWorldOverlayType.NpcHomeNoNpcAssigned)));

            // Looks the bubble up afresh on each call, so that null means it is not in the view at
            // that moment.
            GameWorldOverlayItemView? Shown() => player.Screen<GameWorldOverlayView>().TryGetGameWorldOverlay(id);
        }
    }

    [Fact]
    public void Paid_costs_float_up_once_the_caller_lets_them_and_withdraw_themselves()
    {
        Player.Play(Script, new PlaySetup { NewGame = static game => game.Player.SoftCurrency = 100 });

        static IEnumerator Script(Player player)
        {
            var plot = player.EntitiesOf(FarmPlot)[0];
            var overlays = player.Services.GameWorldOverlayService;
            // Filled by the BlockFeedbackActivity callback during the deduction. The feedback
            // waits until the script completes this activity.
            IStateChartDoActivity? hold = null;
            yield return player.LookAt(player.ObjectOf(plot).Transform.Position);
            player.Services.ItemDeductionService.Deduct(new()
            {
                Costs = [new(SoftCurrency, 25)], OnPlayerExecuteDeductionAction = static _ => { }, EntityId = plot,
                DeductionFeedbackPosition = player.ObjectOf(plot).Transform, BlockFeedbackActivity = activity => hold = activity,
            });
            yield return player.Wait(0.3f);
            // Checked while the activity is still open, so the cost must not float yet. It may
            // appear only after Complete, and 1.5 seconds later its registration must be gone
            // without a call to unregister it.
            Assert.DoesNotContain("-25", Player.TextsOf(player.Screen<GameWorldOverlayView>()));
            hold!.Complete();
            yield return player.Wait(0.3f);
            Assert.Contains("-25", Player.TextsOf(player.Screen<GameWorldOverlayView>()));
            yield return player.Wait(1.5f);
            Assert.DoesNotContain(
                overlays.GetOverlayEntities(), static entry => entry.Id.OverlayType == GameWorldOverlayType.DeductionFeedback);

            var twice = new GameWorldOverlayView.OverlayId(plot, GameWorldOverlayType.WaitingSpinner);
            // Registers the same id twice and unregisters it once. Registrations are not counted,
            // so the single call must remove both the shown item and the entry.
            for (var i = 0; i < 2; i++)
                overlays.RegisterOverlay(plot, player.ObjectOf(plot).Transform, twice.OverlayType, default, null);
            yield return player.Robot.Frames(2);
            Assert.NotNull(overlays.GetOverlayUiTransform(twice));
            overlays.UnregisterOverlay(twice);
            yield return player.Robot.Frames(2);
            Assert.Null(overlays.GetOverlayUiTransform(twice));
            Assert.DoesNotContain(overlays.GetOverlayEntities(), entry => entry.Id == twice);
        }
    }

    [Fact]
    public void A_click_on_a_friends_portrait_floats_the_name_once()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var barn = player.EntitiesOf(Barn)[0];
            var names = player.Listen<ShowNotificationTextEvent>();
            var look = player.Services.ZoneInfoService.Player.Customization.Customization;
            var bubbles = UiTemplates.Find("AvatarBubbles")!.Template.Instantiate(player.Screen<GameWorldOverlayView>().Overlays);
            var set = bubbles.Get<AvatarBubbleSetView>()!;
            // The second call replaces the list while the first friend stays in it, so index 1
            // must be the added friend.
            set.SetData(barn, [new("Ida", look)]);
            set.SetData(barn, [new("Ida", look), new("Tom", look)]);
            // The portrait has no sprite at first, so the script waits for it before it clicks.
            yield return player.Until(() => set.Bubbles[1].PlayerPortrait.Sprite != null);
            yield return player.Wait(0.5f);
            yield return player.Click(set.Bubbles[1].Button);
            yield return player.Wait(0.4f);
            yield return player.Picture("friends");
            // Comparing the whole list also fails if one click publishes the name twice.
            Assert.Equal(["Tom"], names.Select(static name => name.Text));
        }
    }

    [Fact]
    public void Every_type_of_bubble_has_a_template_and_every_group_of_goods_a_target()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // Goes through the enum itself, so a newly added type without a group or a fitting
            // prototype fails here. A missing group ends as null and not as an exception.
            Assert.All(
                Enum.GetValues<GameWorldOverlayType>(),
                type => Assert.NotNull(player.Services.OverlayGroups.Find(type)?.Prototype.Get<GameWorldOverlayItemView>()));
            Assert.All(
                Enum.GetValues<Key>(),
                static good => Assert.NotNull(ItemManager.FindTarget(ResourceDropsView.GetFlyingResourceGroup(good), good)));
            Assert.NotNull(TargetOf(SoftCurrency).GetInParents<HudSoftCurrencyView>());
            Assert.NotNull(TargetOf(HardCurrency).GetInParents<HudHardCurrencyView>());
            Assert.NotNull(TargetOf(CharacterXp).GetInParents<HudProfileView>());
            Assert.NotNull(TargetOf(MergeTwoEnergy).GetInParents<EnergyBarHudView>());
            // Wheat has no counter of its own here: its target sits inside the button that opens
            // the storage screen.
            Assert.Equal("StorageScreenView", TargetOf(Wheat).GetInParents<OpenUiCommandButton>()?.View?.Name);
            // Without any yield the method would not be an iterator and would not compile.
            yield break;
        }

        static SceneObject TargetOf(Key good) =>
            ItemManager.FindTarget(ResourceDropsView.GetFlyingResourceGroup(good), good)!.SceneObject;
    }
}
