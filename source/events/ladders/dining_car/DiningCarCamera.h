/*
 * Gives the dining car camera and background types that inherit all behaviour.
 */
#pragma once

#include "presentation/camera/ActCameraController.h"

class DiningCarCameraController final : public ActCamera<DiningCarCameraController>
{
};

class DiningCarBackground final : public ActBackground
{
};
