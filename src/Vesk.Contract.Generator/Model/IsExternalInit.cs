namespace System.Runtime.CompilerServices;

/// <summary>Lets this target framework compile records.</summary>
static class IsExternalInit;
