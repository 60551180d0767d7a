/*
 * Registers everything on the farm by passing one ContentBuilder through the content classes;
 * FarmLooks gets only its Objects, as it adds nothing but object templates.
 */
namespace Pallmere.Content.Farm;

internal static class FarmContent
{
    public static void AddTo(ContentBuilder content)
    {
        FarmScreensContent.AddTo(content);
        FarmLooks.AddTo(content.Objects);
        BuildModeContent.AddTo(content);
        BuildingsContent.AddTo(content);
        FarmingContent.AddTo(content);
        AnimalsContent.AddTo(content);
        WildAnimalsContent.AddTo(content);
        WorkshopViews.AddTo(content);
        BoatContent.AddTo(content);
        MerchantsContent.AddTo(content);
    }
}
