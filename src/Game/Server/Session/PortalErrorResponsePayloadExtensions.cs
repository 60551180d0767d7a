/*
 * Formats a portal error as one line of text, which UnhandledPortalLoginException uses as its
 * message.
 */
namespace Pallmere.Game.Server;

public static class PortalErrorResponsePayloadExtensions
{
    public static string ToDetailedString(this PortalErrorResponsePayload error) =>
        $"errorCode: {error.ErrorCode}, error: {error.Error}, errorText: {error.ErrorText}, additionalData: {List(error.AdditionalData)}, "
        + $"existingAccountWorldDetails: {List(error.ExistingAccountWorldDetails)}, "
        + $"newAccountWorldDetails: {List(error.NewAccountWorldDetails)}, HttpStatusCode: {error.HttpStatusCode}";

    /// <summary>
    /// A null list gives an empty text and an empty list gives "[]", so the two can be told apart.
    /// </summary>
    private static string List<T>(IEnumerable<T>? items) => items == null ? "" : $"[{string.Join(", ", items)}]";
}
