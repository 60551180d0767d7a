using Com.Tarvosk.Core.Frontend.DeviceInfo;

namespace Pallmere.Content.Startup;

internal static class BootContent
{
    public static void AddTo(ContentBuilder content)
    {
        BuiltInResources.Add(LoggerSettings.ResourcePath, LogSettings.Create);
        BuiltInResources.Add(DevicesList.ResourcePath, static () => new DevicesList());
        DesignDocuments.AddTo(content);
    }
}
