/*
 * Defines two exceptions: the first takes its message from the caller, the second has a fixed one.
 */
namespace Pallmere.Game.Diagnostics;

public sealed class NonFatalClientException(string message) : Exception(message);

public sealed class LowMemoryException() : Exception("Encountered low memory OS warning");
