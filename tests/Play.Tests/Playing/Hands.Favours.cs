/*
 * Handles ferry, merchants, kitchens, factories, wells, animals, dynamite, treasures and card
 * packs. Most methods open the screen of one entity, find the element that belongs to the
 * decision, and click it. ByHand picks the method, and Do afterwards waits for the executed
 * action, so nothing here checks the result. The pauses let a screen settle between opening it and
 * clicking in it.
 */
using Modules.ZoneSimulation.Data;
using Pallmere.Design;

namespace Pallmere.Play.Tests;

// This part carries out the side quests of the villagers.
internal sealed partial class Hands
{
    private static readonly EntityId Ferry = DesignIds.Of("Home/Ferry");

    /// <summary>
    /// Both numbers are positions in the screen's own lists, taken unchanged from the decided
    /// action.
    /// </summary>
    private IEnumerator Load(int crate, int request)
    {
        yield return _player.Open<BoatWindow>(Ferry);
        yield return _player.Wait(1.7f);
        yield return _player.Click(_player.Screen<BoatWindow>().Bubbles[crate].Items[request].Button);
        yield return _player.UntilOpen<BoatDepositWidget>();
        yield return _player.Click(_player.Screen<BoatDepositWidget>().DepositRegular.CostButton);
    }

    private IEnumerator UnloadFerry()
    {
        yield return _player.Click(Ferry);
        yield return _player.ClaimRewards();
    }

    private IEnumerator Buy(EntityId merchant, int offer)
    {
        yield return _player.Open<MerchantScreenView>(merchant);
        // The number is a position among the unlocked offers, not the offer's own index. If the
        // offer at position 1 has index 4, the slot with index 4 is clicked, wherever the screen
        // shows it.
        var wanted = Zone.MerchantBuildingLogic.GetUnlockedSlotOffers(merchant)[offer];
        yield return _player.Click(_player.Screen<MerchantScreenView>().OfferSlots.First(slot => slot.Offer.Index == wanted.Index).Button);
    }

    private IEnumerator Brew(EntityId kitchen, Key good)
    {
        yield return _player.Open<ConversionScreenView>(kitchen);
        // Exactly one tile must show the good, or Single throws.
        yield return _player.DoubleClick(_player.Screen<ConversionScreenView>().Tiles.Single(tile => tile.Resource == good).SceneObject);
    }

    private IEnumerator Regrow(EntityId factory, Key obstacle)
    {
        // The cards exist only while the screen is open, so they are searched after this step.
        yield return _player.Open<ResourceFactoryScreenView>(factory);
        yield return _player.Click(_player.Screen<ResourceFactoryScreenView>().ContentContainer.SpawnedItems.Cast<ResourceFactoryItemView>()
            .Single(card => card.ResourceType == obstacle).BuyButton);
    }

    private IEnumerator Refuel(EntityId well)
    {
        yield return _player.Open<SkipTimerRootView>(well);
        yield return _player.Click(_player.Screen<SkipTimerRootView>().View.RefuelButton.CostButton);
    }

    private IEnumerator Wake(EntityId animal)
    {
        yield return _player.Open<AnimalExhaustedView>(animal);
        yield return _player.Click(_player.Screen<AnimalExhaustedView>().ReviveButton);
    }

    private IEnumerator Blast(Cell cell)
    {
        // The cell counts within the current stage and has to become a world position before the
        // camera can turn to it.
        var place = Zone.LocationLogic.GetWorldPositionFromCell(_player.CurrentStage, cell.X, cell.Y).ToVector3();
        yield return _player.LookAt(place);
        yield return _player.ClickHud(nameof(DynamiteHudView));
        yield return _player.UntilOpen<ConfirmPanelView>();
        yield return _player.Wait(0.5f);
        // The preview must exist by now, which is why the confirm panel is awaited first. The drag
        // takes hold 0.2 above the preview's origin and ends at the cell, with both points
        // converted by PlaceOf.
        yield return _player.Drag(_player.PlaceOf(Player.Preview!.Transform.Position + new Vector3(0, 0.2f, 0)), _player.PlaceOf(place));
        yield return _player.Wait(0.3f);
        yield return _player.Click(_player.Screen<ConfirmPanelView>().TickButton.Button);
    }

    private IEnumerator Unlock(EntityId treasure)
    {
        yield return _player.Click(treasure);
        // For other treasures the click on the object is all there is to do, and no screen is
        // awaited.
        if (!Is(_player.TypeOf(treasure), ZoneArchetype.LockableTreasure))
            yield break;
        yield return _player.UntilOpen<LockableTreasureScreenView>();
        yield return _player.Wait(1);
        yield return _player.Click(_player.Screen<LockableTreasureScreenView>().OpenButton);
    }

    private IEnumerator OpenPack(Key pack)
    {
        yield return _player.ClickHud(nameof(FriendshipHUDButton));
        // The shelf must be there before the pack can be dropped on the book, and the cards before
        // the claim button is clicked.
        yield return _player.UntilShelf();
        yield return _player.DropOnBook(pack);
        yield return _player.UntilCards();
        yield return _player.Click(_player.PackScreen.RewardScreenRevealClaimButton);
        yield return _player.Wait(1.5f);
    }
}
