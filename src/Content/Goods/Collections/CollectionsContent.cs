namespace Pallmere.Content.Goods;

internal static class CollectionsContent
{
    public static void AddTo(ContentBuilder content) => content.Hud.Choice(
        HudTurn.CompletedCollection, () => content.Services.MainHudService.HasCollectionCompletePending(), "CollectionCompleteView");
}
