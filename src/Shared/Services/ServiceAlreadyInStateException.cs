/*
 * Reports a start of a running service or a stop of an idle one.
 */
namespace Modules.Services.Base;

public sealed class ServiceAlreadyInStateException(string message) : Exception(message);
