using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Content.People;

internal static class CardPacksContent
{
    private static readonly (Key Pack, ModelKit Look, string Icon)[] Packs =
    [
        (NpcGachaTutorialPack, CardPackModels.TutorialPack, "pack-tutorial"),
        (NpcGachaPackDailyFree, CardPackModels.DailyPack, "pack-daily"),
        (NpcGachaPackGenericLarge, CardPackModels.TutorialPack, "pack-tutorial"),
        (NpcGachaPackPremium, CardPackModels.PremiumPack, "pack-premium"),
        (NpcGachaPackFilm, CardPackModels.FilmPack, "pack-film"),
        (NewKeys.NpcGachaPackFeatured, CardPackModels.FeaturedPack, "pack-featured"),
    ];

    public static void AddTo(ContentBuilder content)
    {
        var assets = content.Assets;
        Catalogue.Add(NpcGachaPackOpeningScreen.TableScene.GUID!, static () => new Template(CardTable.Build));
        assets.Add(AssetCategory.WeatherSetting, NewKeys.CardTableLight, static () => CardTable.Lamplight);
        assets.Add(AssetCategory.Icon, NpcGachaFilm, static () => Icons.Find("film")!);
        foreach (var (pack, look, icon) in Packs)
        {
            assets.Add(AssetCategory.Icon, pack, () => Icons.Find(icon)!);
            assets.Add(AssetCategory.Ui3dPrefab, pack, () => new Template(() => CardTable.Pack(look)));
            assets.Add(AssetCategory.Ui3dPrefab, pack, AssetVariation.Animated,
                () => new Template(() => CardTable.Opening(look, content.Sounds.Effects)));
        }

        content.Hud.Screen(nameof(NpcGachaPackOpeningScreen)).HearsBackKey().WithoutRewardScreen()
            .WithCurrencies(HudHorizontalCurrenciesView.ViewOptions.HardCurrency | HudHorizontalCurrenciesView.ViewOptions.ButtonSpacer);
    }
}
