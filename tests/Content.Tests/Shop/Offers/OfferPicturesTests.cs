/*
 * Loads the game content and checks that the background, foreground and HUD picture keys of the
 * full screen offers lead to an asset in the built-in database, either an icon or a world object
 * prefab.
 */
namespace Pallmere.Content.Tests;

public sealed class OfferPicturesTests : IDisposable
{
    public void Dispose() => GameHost.Clear();

    [Fact]
    public void Every_full_screen_offer_has_its_pictures()
    {
        GameContent.Load();
        var assets = BuiltInResources.Find<GameAssetDatabase>(GameAssetDatabase.ResourceName)!;
        var offers = FullScreenOfferUtils.OfferSettings;
        var pictures = offers.SelectMany(offer => new[] { offer.BackgroundImage, offer.ForegroundImage, offer.HudImage }).Distinct();

        // Settings that share an offer id count once, so the number changes only with the set of
        // ids.
        Assert.Equal(86, offers.DistinctBy(offer => offer.OfferId).Count());
        // Buildings are shown with photographs and not with icons.
        Assert.DoesNotContain(
            pictures, key => !assets.Contains(AssetCategory.Icon, key) && !assets.Contains(AssetCategory.WorldObjectPrefab, key));
    }
}
