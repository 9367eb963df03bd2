/*
 * Registers the handler and its two numbered variants as components, each under its own name.
 */
#include "presentation/AnimationEventHandler.h"

static const RegisteredComponent<AnimationEventHandler> registered("AnimationEventHandler");
static const RegisteredComponent<AnimationEventHandler1> registered1("AnimationEventHandler1");
static const RegisteredComponent<AnimationEventHandler2> registered2("AnimationEventHandler2");
