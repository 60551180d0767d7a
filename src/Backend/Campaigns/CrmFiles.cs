namespace Pallmere.Backend.Campaigns;

internal static class CrmFiles
{
    /// <summary>
    /// Runs the action and logs its failure. All these files can be downloaded again, so a disk that fails is no reason to stop.
    /// </summary>
    public static bool Try(Action access, string complaint = "Campaign file not available")
    {
        try
        {
            access();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            CoreLogger.Warning(CrmLogger.Crm_Service, $"{complaint}: {exception.Message} ");
            return false;
        }
    }
}
