namespace Pallmere.Content.Farm;

internal static class MerchantsContent
{
    public static void AddTo(ContentBuilder content)
    {
        var sounds = content.Sounds.Effects;
        content.Hud.Screen(nameof(MerchantScreenView)).WithCurrencies(diamonds: true);
        content.Hud.Screen(nameof(MerchantTimerPopupView)).WithCurrencies(diamonds: true);
        content.Assets.Add(
            AssetCategory.Ui3dPrefab, Key.NPC_Orders_Merchant_M, () => new Template(() => Humans.Person(Travellers.Pedlar, sounds)));
        content.Objects.Add(Key.GiftMerchant, Stand);
        content.Objects.SetKind(
            ZoneArchetype.MerchantBuildingType, static _ => ObjectKinds.Standing(ObjectKinds.OnceUnlocked(new MerchantStateChart
            {
                IsAvailable = ObjectKinds.Opens(nameof(MerchantScreenView)),
                IsClosed = ObjectKinds.Opens(nameof(MerchantTimerPopupView)),
            })));
    }

    private static SceneObject Stand()
    {
        var shutter = MerchantModels.Shutter(MerchantModels.PedlarWagon, "isActive");
        var pedlar = Travellers.StandBy(shutter.SceneObject, Travellers.Pedlar, new Vector3(-0.75f, 0, -1.35f));
        pedlar.ActiveSelf = false;
        return shutter.SceneObject.Add(new MerchantView { MerchantNpc = pedlar, StandAnimator = shutter }).SceneObject;
    }
}
